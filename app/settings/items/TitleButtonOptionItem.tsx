/*
 * Draws a small button from an icon, a title and a waiting note, and reports its press through
 * notifyMutualProduced. The same layout serves as a plain note when the option isn't clickable.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Image } from '@/widgets/basic/Image';
import type { TitleButtonOption } from '../options/TitleButtonOption';
import { BaseOptionItem } from './BaseOptionItem';
import { WAIT_APPLY_TEXT } from './WaitApplyText';

/** The button in the title of a group, or a note in its place. */
export class TitleButtonOptionItem extends BaseOptionItem<TitleButtonOption> {
  renderOption({ title, icon, clickable, waitApply }: TitleButtonOption): ReactNode {
    // The note stands in brackets only behind a title: "添加" becomes "添加(等待设备响应)", and without a
    // title it is just "等待设备响应".
    const waitText = title ? `(${WAIT_APPLY_TEXT})` : WAIT_APPLY_TEXT;
    // The full opacity when disabled lets a note look like ordinary text and not like a button
    // that is switched off.
    return (
      <Button
        disabled={!clickable}
        disabledOpacity={1}
        style={styles.button}
        onPress={() => this.notifyMutualProduced()}
      >
        {icon !== '' && <Image source={G_IMAGE(icon) as number} contentFit="contain" style={styles.icon} />}
        <Text noFit numberOfLines={2} style={styles.title}>
          {title}
          {waitApply && waitText}
        </Text>
      </Button>
    );
  }
}

const styles = StyleSheet.create({
  button: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', height: 40 },
  icon: { width: 18, height: 18 },
  title: { flexShrink: 1, marginLeft: 4, fontSize: 16, lineHeight: 20, color: '#7A8A99' },
});
