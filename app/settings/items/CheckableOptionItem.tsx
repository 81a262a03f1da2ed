import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Image } from '@/widgets/basic/Image';
import type { CheckableOption } from '../options/CheckableOption';
import { DefOptionItem } from './DefOptionItem';

/** The mark of a checked or unchecked option, where it has one. */
export function CheckMark({ option: { isChecked, checkedIcon, uncheckIcon } }: { option: CheckableOption }) {
  const icon = isChecked ? checkedIcon : uncheckIcon;
  return icon ? <Image source={G_IMAGE(icon) as number} contentFit="contain" style={styles.mark} /> : null;
}

/** A row with a check mark. The group around it takes the presses. */
export class CheckableOptionItem extends DefOptionItem<CheckableOption> {
  protected override renderValue(option: CheckableOption): ReactNode {
    return <CheckMark option={option} />;
  }
}

const styles = StyleSheet.create({
  mark: { width: 20, height: 20 },
});
