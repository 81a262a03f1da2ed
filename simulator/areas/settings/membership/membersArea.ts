import type { JumpRecord } from '@/framework/host';

const SEND = 'onclick="window.ReactNativeWebView.postMessage(this.value)"';

export const OFFER_STYLE = `<style>
  body { background: #fff8e6 }
  button { width: 100%; margin-top: 12px; padding: 16px; border: 0; border-radius: 14px; font: inherit; text-align: left; color: inherit; background: #fff }
  b { color: #26323f }
</style>`;

/** A button of a web page that asks the app for one of its pages. */
export const offer = (title: string, text: string, jump: Partial<JumpRecord>): string =>
  `<button value='${JSON.stringify(jump)}' ${SEND}><b>${title}</b><br>${text}</button>`;

/** The members' web page. It fills the screen and leads back itself. */
export const MEMBERS_AREA = `${OFFER_STYLE}<style>
  body { padding-top: 52px }
  .back { width: 44px; margin: 0 0 0 -16px; padding: 8px; font-size: 28px; text-align: center; background: none }
</style>
<button class="back" aria-label="返回" value="doGoBack" ${SEND}>‹</button>
<h1>会员专区</h1>
${offer('会员专辑', '每周都有新的，会员免费听', { code: 'LatestCreatedAlbum', params: { sourceType: 'sale' } })}
${offer('我的优惠券', '开通和续费时可以用', { code: 'CouponHome' })}
${offer('我的会员', '看看什么时候到期', { code: 'SettingVipHome' })}`;
