import { screen } from '@testing-library/react-native';
import { getHost } from '@/framework/host/Host';
import { openScreen, tap } from '~simulator/testing/openScreen';

test('a phone that can not call shows the number', async () => {
  await openScreen('SettingCallMessage');
  const openUrl = jest.spyOn(getHost().phone, 'openUrl').mockRejectedValueOnce(new Error('no dialler'));
  await tap('拨打设备电话');
  expect(openUrl).toHaveBeenCalledWith('tel:19900007010');
  expect(screen.getByText('您的设备不支持该功能，请手动拨打 19900007010')).toBeOnTheScreen();
});
