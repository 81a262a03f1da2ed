/*
 * Extends the default row with an action icon at its left and a sort handle at its right, and
 * leaves out the value. A press on the action is reported as ClickSortLeftIcon. The handle is only
 * a picture here and has no touch handlers.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import { Button } from '@/widgets/basic/Button';
import { Image } from '@/widgets/basic/Image';
import type { SortableOption } from '../options/SortableOption';
import { DefOptionItem } from './DefOptionItem';

/** A row that is sorted, with an action at its left. */
export class SortableOptionItem extends DefOptionItem<SortableOption> {
  protected override renderIcon(option: SortableOption): ReactNode {
    return (
      <>
        {this.renderLeftIcon(option)}
        {super.renderIcon(option)}
      </>
    );
  }

  private renderLeftIcon(option: SortableOption): ReactNode {
    const icon = option.getLeftIcon();
    if (!icon) return null;
    // The option has an icon but doesn't offer it now, so an empty view keeps the names of all
    // such rows in line.
    if (option.showLeft !== true) return <View style={styles.noAction} />;
    return (
      <Button
        accessibilityLabel={option.name}
        style={styles.action}
        onPress={() => this.notifyMutualProduced(SettingEnums.OptionMutual.ClickSortLeftIcon)}
      >
        <Image source={G_IMAGE(icon) as number} contentFit="contain" style={styles.actionIcon} />
      </Button>
    );
  }

  protected override renderValue(): ReactNode {
    return null;
  }

  protected override renderIconRight({ showRight, sortable }: SortableOption): ReactNode {
    // A row that shows the handle but can't be sorted keeps it faintly, at an opacity of 0.1.
    if (!showRight) return null;
    return (
      <Image
        source={G_IMAGE('icon_setting_sort.png') as number}
        contentFit="contain"
        style={[styles.handle, !sortable && styles.fixedHandle]}
      />
    );
  }
}

/**
 * The action takes 15 of padding and 22 of icon, and noAction 15 of margin and 22 of width: both
 * are 37 wide and have to change together.
 */
const styles = StyleSheet.create({
  action: { alignSelf: 'stretch', justifyContent: 'center', minHeight: 57, paddingLeft: 15 },
  actionIcon: { width: 22, height: 22 },
  noAction: { width: 22, marginLeft: 15 },
  handle: { width: 20, height: 20, marginLeft: 10 },
  fixedHandle: { opacity: 0.1 },
});
