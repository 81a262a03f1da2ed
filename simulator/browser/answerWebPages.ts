import type { World } from '../world/World';
import { isMakersAddress } from './isMakersAddress';

const HELP = `<h1>使用帮助</h1>
<p>1. 请先确认设备已经开机，并连接了家里的Wi-Fi。</p>
<p>2. 在手机上修改设置后，设备会在几秒钟内自动更新。设备不在线时，会在下次联网后更新。</p>
<p>3. 如果设备没有反应，请长按电源键十秒重新启动，再试一次。</p>
<p>还有问题？可以在“我的”页面联系在线客服，工作时间为每天9:00-21:00。</p>`;

const showAddress = (address: string) => `<h1>网页</h1>
<p>这里显示手机上的网页：</p>
<p style="word-break: break-all">${address.replace(/[<&]/g, (sign) => `&#${sign.charCodeAt(0)};`)}</p>`;

/** Some pages are written, since a screen needs their text. */
async function findText(address: string, world: World): Promise<string | undefined> {
  const { areas } = await import('../areas/areas');
  for (const { webPages, writeWebPage } of areas) {
    const text = webPages?.[address] ?? writeWebPage?.(address, world);
    if (text) return text;
  }
  return undefined;
}

/** The pages have no texts here, but they show that the right one was opened. */
const page = (
  address: string,
  content = /\/(help|guide)\b/.test(address) ? HELP : showAddress(address),
) => `<!doctype html>
<meta name="viewport" content="width=device-width">
<title>Velko</title>
<style>body { margin: 0; padding: 28px 20px; font: 16px/26px sans-serif; color: #596c80 } h1 { font-size: 20px; color: #26323f }</style>
${content}`;

/** Answers for the maker's own web pages, which can't be reached from here. */
export function answerWebPages(world: World): void {
  const fetchFromNetwork = window.fetch.bind(window);
  window.fetch = async (input, init) => {
    const address = input instanceof Request ? input.url : String(input);
    if (!isMakersAddress(address)) return fetchFromNetwork(input, init);
    await new Promise((resolve) => setTimeout(resolve, world.latency));
    if (world.isServerDown || !world.isPhoneOnline) throw new TypeError('offline');
    return new Response(page(address, await findText(address, world)), {
      headers: { 'Content-Type': 'text/html; charset=utf-8' },
    });
  };
}
