/*
 * Opens each address from a FindDevice page and compares the topmost layer of the simulated phone
 * with the one expected.
 */
import { type BaseController, DApplication } from '@/framework';
import { openScreen, settle } from '~simulator/testing/openScreen';
import { openLink } from './openLink';

const topPage = () => [...DApplication.getRouteMap().values()].at(-1) as BaseController;

// The last two rows expect FindDevice itself on top: such an address opens nothing, so the page
// that the test began on stays.
test.each([
  ['https://m.velko.example/fh5/help', { code: 'AppActiveH5Home' }],
  ['https://baike.example/bear', { routes: [{ routeName: 'CommonWebHome' }] }],
  ['https://m.velko.example.evil.example/', { routes: [{ routeName: 'CommonWebHome' }] }],
  ['javascript:alert(1)', { routes: [{ routeName: 'FindDevice' }] }],
  ['velko://pay', { routes: [{ routeName: 'FindDevice' }] }],
])('%s opens %j', async (address, layer) => {
  const { phone } = await openScreen('FindDevice');
  await settle(() => openLink(topPage(), address));
  expect(phone.getScreen().layers.at(-1)).toMatchObject(layer);
});
