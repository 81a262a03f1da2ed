import { oldRefuse, refuse } from '../../server/answers';
import type { Visitor } from './Visitor';

const REASON = '内容已经下架';
const REFUSAL = { ...refuse(1403, REASON), ...oldRefuse(1403, REASON) };

/** Other platforms refuse with codes of their own. */
const OF_OTHERS = /^rest\//;

const LOAD_AGAIN = /重新加载|重试|加载失败/;
/** A page may load in parts, each with a button of its own. */
const MOST_PARTS = 3;

const pathOf = (url: string): string => url.replace(/^https?:\/\/[^/]*\/|\?.*/g, '');

/** Opens the page while the server refuses these, or everything. Answers what it offers without a word of the reason. */
async function findSilent(visitor: Visitor, refused: (path: string) => boolean): Promise<string | undefined> {
  visitor.prepare = ({ server }) => {
    const request = server.request.bind(server);
    server.request = async (method, url, body) =>
      !OF_OTHERS.test(pathOf(url)) && refused(pathOf(url)) ? { answer: REFUSAL } : request(method, url, body);
  };
  await visitor.open();
  const { texts, simulator } = visitor;
  const isTold = [...texts, ...simulator.phone.toasts].some((text) => text.includes(REASON));
  return isTold ? undefined : texts.find((text) => LOAD_AGAIN.test(text));
}

/** The server refuses to show something, and says why: so does the page, wherever it offers to load again, and then it does. */
export async function refuseReads(visitor: Visitor): Promise<string[]> {
  const paths = new Set<string>();
  await findSilent(visitor, (path) => !paths.add(path));
  const problems: string[] = [];
  for (const path of paths) {
    const offer = await findSilent(visitor, (asked) => asked === path);
    if (offer) problems.push(`without ${path}: ${offer}`);
  }
  let isRefused = true;
  const offer = await findSilent(visitor, () => isRefused);
  if (offer) problems.push(`without anything: ${offer}`);
  isRefused = false;
  const findButton = () => visitor.buttons.find(({ name }) => LOAD_AGAIN.test(name))?.name;
  for (let part = 0; part < MOST_PARTS && findButton(); part++) await visitor.press(findButton()!);
  if (findButton()) problems.push(`${findButton()}: it loads nothing`);
  return problems;
}
