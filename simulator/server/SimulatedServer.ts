import { type Context, Hono } from 'hono';
import type { HttpMethod } from '@/framework/host';
import type { World } from '../world/World';
import { areaAnswers } from './areaAnswers';

export interface ServerCall<Body = Record<string, unknown>> {
  /** Values of the path's placeholders. */
  params: Record<string, string>;
  query: Record<string, string>;
  body: Body;
  world: World;
}

type Answer = (call: ServerCall<never>) => unknown;

/** What the app sent: tests read it. */
export interface SentRequest {
  method: HttpMethod;
  path: string;
  query: Record<string, string>;
  body: unknown;
}

export interface ServerAnswer {
  error?: unknown;
  answer?: unknown;
}

/** The maker's server and the outside platforms, answering from memory. */
export class SimulatedServer {
  readonly requests: SentRequest[] = [];
  private readonly router = new Hono();
  private readonly answers = new Map<string, Answer>();

  constructor(readonly world: World) {
    for (const addAnswers of areaAnswers) addAnswers(this);
  }

  /**
   * Answers one call; the path is the app's own template, such as "/families/{familyId}". A later answer takes the
   * place of an earlier one.
   */
  on<Body = Record<string, unknown>>(
    method: HttpMethod,
    template: string,
    answer: (call: ServerCall<Body>) => unknown,
  ): this {
    const path = template.replace(/\{(\w+)\}/g, ':$1');
    const name = `${method} ${path}`;
    const isNew = !this.answers.has(name);
    this.answers.set(name, answer as Answer);
    if (isNew) this.router.on(method, path, (context) => this.answer(name, context));
    return this;
  }

  private async answer(name: string, { req, json }: Context): Promise<Response> {
    const text = await req.text();
    const call = {
      params: req.param() as Record<string, string>,
      query: req.query(),
      body: (text ? JSON.parse(text) : {}) as never,
      world: this.world,
    };
    return json((await this.answers.get(name)?.(call)) as object);
  }

  /** A picture, sound or video behind one of the addresses in the answers. */
  async readMedia(url: string): Promise<Blob> {
    if (/^(blob|data):/.test(url)) return (await fetch(url)).blob();
    return new Blob([`simulated content of ${url}`]);
  }

  async request(method: HttpMethod, url: string, body: unknown): Promise<ServerAnswer> {
    const address = new URL(url, 'https://server.simulated');
    const query = Object.fromEntries(address.searchParams);
    this.requests.push({ method, path: address.pathname, query, body });
    await new Promise((resolve) => setTimeout(resolve, this.world.latency));
    if (this.world.isServerDown || !this.world.isPhoneOnline) return { error: 409 };

    const hasBody = method !== 'GET' && body !== null && body !== undefined;
    const response = await this.router.request(address.pathname + address.search, {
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
