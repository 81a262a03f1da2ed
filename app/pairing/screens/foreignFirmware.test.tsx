/*
 * Checks which firmware the pairing page passes on to the device. Each case opens the page with an
 * offer, lets the simulated server answer the version check, and reads the upgrade commands that
 * the device received.
 */
import { screen } from '@testing-library/react-native';
import { guardPaths } from '@/domain/parentRules/guardPaths';
import { openScreen } from '~simulator/testing/openScreen';

const FOREIGN = { url: 'https://firmware.example/5.2.0.zip', version: '5.2.0.0', md5: 'f00d' };

/** The firmware that a link, a push or a page gets the device to install. */
async function upgradeTo(offer: object, offered: object | null = null) {
  const { device, phone } = await openScreen(
    'ConfigPairing',
    { action: 'upgrade', ext: JSON.stringify(offer) },
    { prepare: ({ server }) => server.on('GET', guardPaths.GET_VERSION_CHECK, () => ({ code: 200, data: offered })) },
  );
  // Only the data of upgrade commands counts, so other traffic with the device doesn't disturb the
  // comparison.
  return { sent: device.commands.filter(({ cmd }) => cmd === 'upgrade').map(({ data }) => data), toasts: phone.toasts };
}

// The refused offers differ from the accepted ones in one point each: checksum, host, scheme or a
// missing url.
test.each([
  [FOREIGN, null],
  [FOREIGN, { ...FOREIGN, md5: 'other' }],
  [{ ...FOREIGN, url: 'https://files.velko.example.firmware.example/x.zip' }, null],
  [{ ...FOREIGN, url: 'https://files.velko.example@firmware.example/x.zip' }, null],
  [{ ...FOREIGN, url: 'http://files.velko.example/x.zip' }, null],
  [{ ...FOREIGN, url: 'https://media.velko.example/uploaded.zip' }, null],
  [{ version: '5.2.0.0' }, {}],
])('%j is not installed while the server offers %j', async (offer, offered) => {
  expect(await upgradeTo(offer, offered)).toEqual({ sent: [], toasts: ['暂无升级信息'] });
  expect(screen.getByText('升级失败')).toBeTruthy();
});

// An offer passes by its own host, or because the server names the same file, be it directly or as
// diffPatch.
test.each([
  [{ ...FOREIGN, url: 'https://files.velko.example/x.zip' }, null],
  [FOREIGN, FOREIGN],
  [FOREIGN, { url: 'https://firmware.example/whole.zip', md5: 'a', diffPatch: FOREIGN }],
])('%j is installed while the server offers %j', async ({ version: ver, ...file }, offered) => {
  // The command calls the version "ver"; the other fields go through unchanged.
  expect((await upgradeTo({ version: ver, ...file }, offered)).sent).toEqual([{ ver, ...file }]);
});
