import { type BaseController, DJumpManager } from '@/framework';
import { isOwnAddress } from '@/framework/utils/addresses';
import { getWebHost } from '@/framework/utils/links';

/**
 * Opens a link that somebody has written: a member of a group, the owner of a shared file. A page of the maker opens in
 * the host's web container, where the user is signed in; every other page opens without sign-in, and what is no address
 * of the web opens nothing.
 *
 *     <RichText html={article} onLinkPress={(address) => this.emit('onLinkPress', address)} />
 *     page.on('onLinkPress', (address) => void openLink(this, address));
 */
export async function openLink(page: BaseController, address: string, title = ''): Promise<void> {
  if (isOwnAddress(address)) {
    const params = { title, linkUrl: address };
    await DJumpManager.doJump({ code: DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE, params }, page);
  } else if (getWebHost(address)) {
    await DJumpManager.doJump({ code: 'CommonWebHome', params: { title, source: { uri: address } } }, page);
  }
}
