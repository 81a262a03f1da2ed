/*
 * Renders the bar with a right button of each kind, a text, a picture or an element, and compares
 * the labels that a screen reader gets.
 */
import { render, screen } from '@testing-library/react-native';
import { Image } from 'react-native';
import { startSimulator } from '~simulator/testing/openScreen';
import { Text } from '../style/Text';
import { ViewProps } from '../style/ViewProps';
import { NavBar } from './NavBar';

beforeEach(() => void startSimulator());

test.each([
  ['保存', '保存'],
  [G_IMAGE('searchIcon.png'), '搜索'],
  [<Image key="picture" source={G_IMAGE('icon_group_add.png')} />, '添加'],
  [<Text key="text">···</Text>, '更多'],
])('a screen reader is told what the right button does: %#', async (button, name) => {
  const nothing = () => {};
  await render(
    <NavBar options={ViewProps.NAVBAR_STYLE('绘本', button)} leftButtonPress={nothing} rightButtonPress={nothing} />,
  );
  // The left button is drawn first, so its label leads the list.
  expect(screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel)).toEqual(['返回', name]);
});
