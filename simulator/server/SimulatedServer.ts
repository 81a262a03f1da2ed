import type { Context, Hono } from 'hono';
import type { HttpMethod } from '@/framework/host';
import type { SimulatedArea } from '../areas/SimulatedArea';
import { drawFirstFrame } from '../media/drawFirstFrame';
import { pause } from '../world/pause';
import type { World } from '../world/World';
import { leaveOut, oldRefuse, refuse, rowsOf } from './answers';
import { answerUploads } from './uploads';

export interface ServerCall<Body = Record<string, unknown>> {
  /** Values of the path's placeholders. */
  params: Record<string, string>;
  query: Record<string, string>;
  body: Body;
  world: World;
}

interface Route {
  method: HttpMethod;
  path: string;
  answer: (call: ServerCall<never>) => unknown;
  changes: boolean;
}

const WRITE_REFUSAL = '服务器正在维护，暂时不能修改';

/** What the app sent: tests read it. */
export interface SentRequest {
  method: HttpMethod;
  path: string;
  query: Record<string, string>;
  body: unknown;
}

interface ServerAnswer {
  error?: unknown;
  answer?: unknown;
}

/** Both envelopes in one: the refusal is the same for every caller. */
const REFUSED_WRITE = { ...refuse(503, WRITE_REFUSAL), ...oldRefuse(503, WRITE_REFUSAL) };

/** The maker's server and the outside platforms, answering from memory. */
export class SimulatedServer {
  readonly requests: SentRequest[] = [];
  /** How many requests are being answered. */
  inFlight = 0;
  /** Those that wanted to change something. */
  readonly written: SentRequest[] = [];
  private readonly routes = new Map<string, Route>();
  private router: Hono | undefined;
  /** The maker's articles, by their keys. */
  readonly articles = new Map<string, string>();
  /** What the app has uploaded, by its keys. */
  readonly uploads = new Map<string, Blob>();
  lastUpload = 0;
  private readonly lostPages = new Set<string>();
  /** How often each address has answered. */
  private readonly answered = new Map<string, number>();
  /** The addresses that were asked since something was changed; nothing before that. */
  private askedSinceWrite: Set<string> | undefined;
  private hasAreaAnswers = false;

  constructor(
    readonly world: World,
    private readonly loadAreas: () => Promise<readonly SimulatedArea[]>,
  ) {}

  /** Forgets its answers with all that they remember; the areas give them again. */
  startAnew(): void {
    this.routes.clear();
    this.router = undefined;
    this.hasAreaAnswers = false;
    this.lostPages.clear();
    this.answered.clear();
    this.askedSinceWrite = undefined;
  }

  get writes(): number {
    return this.written.length;
  }

  /** The paths that can be read, with their placeholders. */
  get readable(): string[] {
    const reads = [...this.routes.values()].filter(({ method, changes }) => method === 'GET' && !changes);
    return reads.map(({ path }) => path);
  }

  /**
   * Answers one call; the path is the app's own template, such as "/families/{familyId}". A later answer takes the
   * place of an earlier one. A POST that only reads, or a GET that changes something, says so.
   */
  on<Body = Record<string, unknown>>(
    method: HttpMethod,
    template: string,
    answer: (call: ServerCall<Body>) => unknown,
    { changes = method !== 'GET' } = {},
  ): this {
    const path = template.replace(/\{(\w+)\}/g, ':$1');
    this.routes.set(`${method} ${path}`, { method, path, answer, changes });
    this.router = undefined;
    return this;
  }

  /** Answers given before win. */
  private addAreaAnswers(areas: readonly SimulatedArea[]): void {
    if (this.hasAreaAnswers) return;
    this.hasAreaAnswers = true;
    const givenBefore = [...this.routes];
    answerUploads(this);
    for (const { answers = [], articles = {} } of areas) {
      for (const addAnswers of answers) addAnswers(this);
      for (const [contentKey, html] of Object.entries(articles)) this.articles.set(contentKey, html);
    }
    for (const [name, route] of givenBefore) this.routes.set(name, route);
  }

  /**
   * Loaded with the first request: the first page of the app doesn't wait for it. All waiting comes first, since the
   * server may start anew meanwhile.
   */
  private async findRouter(): Promise<Hono> {
    if (this.router) return this.router;
    const [areas, { Hono }, { LinearRouter }] = await Promise.all([
      this.loadAreas(),
      import('hono'),
      import('hono/router/linear-router'),
    ]);
    this.addAreaAnswers(areas);
    this.router ??= this.createRouter(new Hono({ router: new LinearRouter() }));
    return this.router;
  }

  /**
   * A path without placeholders comes before those that would match it too. The linear router is ready at once; the others
   * first sort all paths, for each phone of the tests anew.
   */
  private createRouter(router: Hono): Hono {
    const placeholders = ({ path }: Route) => path.split(':').length;
    for (const route of [...this.routes.values()].sort((a, b) => placeholders(a) - placeholders(b))) {
      router.on(route.method, route.path, (context) => this.answer(route, context));
    }
    return router;
  }

  private async answer({ method, answer, changes }: Route, { req, json }: Context): Promise<Response> {
    const text = await req.text();
    const body = (text ? JSON.parse(text) : {}) as never;
    const query = req.query();
    if (changes) this.written.push({ method, path: req.path, query, body });
    if (changes && this.world.areWritesRefused) return json(REFUSED_WRITE);
    if (!changes && this.failsAfterWrite(req.path)) return json(null, 500);
    const call = { params: req.param() as Record<string, string>, query, body, world: this.world };
    const given = (await answer(call)) as object | undefined;
    if (changes) this.askedSinceWrite = new Set();
    return json(leaveOut(given, (value) => rowsOf(value)?.length === 0) ?? null);
  }

  /** Whoever asks again gets an answer. */
  private failsAfterWrite(path: string): boolean {
    if (!this.world.doReadsFailAfterWrites || !this.askedSinceWrite || this.askedSinceWrite.has(path)) return false;
    this.askedSinceWrite.add(path);
    return true;
  }

  /** Every second answer of an address is overtaken by newer ones. It was true when it was asked for. */
  private async comeLate(address: string): Promise<void> {
    const count = (this.answered.get(address) ?? 0) + 1;
    this.answered.set(address, count);
    if (this.world.lateBy > 0 && count % 2 === 0) await pause(this.world.lateBy);
  }

  /** A picture, sound or video behind one of the addresses in the answers. */
  async readMedia(url: string): Promise<Blob> {
    if (/^(blob|data):/.test(url)) return (await fetch(url)).blob();
    const { pathname, search } = new URL(url);
    const uploaded = this.uploads.get(/([^/]+?)(\.\w+)?$/.exec(pathname)?.[1] ?? '');
    // With an ending it is a picture from a film.
    if (uploaded) return search ? drawFirstFrame(uploaded) : uploaded;
    const { createMedia } = await import('../media/createMedia');
    return createMedia(url);
  }

  /** Whoever asks for a lost page again gets it. */
  private losesPage(url: string, { offset, start, page, limit }: Record<string, unknown>): boolean {
    const isNextPage = Number(offset) > 0 || Number(page) > 1 || (limit !== undefined && Number(start) > 0);
    if (!this.world.doNextPagesFail || !isNextPage || this.lostPages.has(url)) return false;
    this.lostPages.add(url);
    return true;
  }

  async request(method: HttpMethod, url: string, body: unknown): Promise<ServerAnswer> {
    const address = new URL(url, 'https://server.simulated');
    const query = Object.fromEntries(address.searchParams);
    this.requests.push({ method, path: address.pathname, query, body });
    await pause(this.world.latency);
    if (this.world.isServerDown || !this.world.isPhoneOnline) return { error: 409 };
    if (this.losesPage(url, { ...query, ...(body as object) })) return { error: 500 };
    this.inFlight++;
    try {
      return await this.findAnswer(method, address, body);
    } finally {
      this.inFlight--;
      await this.comeLate(`${method} ${address.pathname}`);
    }
  }

  private async findAnswer(method: HttpMethod, address: URL, body: unknown): Promise<ServerAnswer> {
    const router = await this.findRouter();
    const hasBody = method !== 'GET' && body !== null && body !== undefined;
    const response = await router.request(address.pathname + address.search, {
      method,
      ...(hasBody && { body: JSON.stringify(body) }),
    });
    if (response.status === 404) {
      console.error(`The simulated server has no answer for ${method} ${address.pathname}.`);
      return { error: 404 };
    }
    if (!response.ok) return { error: response.status };
    return { answer: await response.json() };
  }
}
