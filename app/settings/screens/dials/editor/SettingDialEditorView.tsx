/*
 * Adds the dial's cover to the items that a settings page can draw. The editor's controller picks
 * one of the two view types by the kind of device, and the option's `value` carries the address of
 * the picture.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '@/widgets/basic/Image';
import type { BaseOption } from '../../../options/BaseOption';
import { BaseSettingView, type ItemProps } from '../../../page/BaseSettingView';

/** The cover of the dial, with the frame of the device's screen or without. */
export const VIEW_TYPE_COVER = 1;
export const VIEW_TYPE_Max_COVER = 2;

export class SettingDialEditorView extends BaseSettingView {
  protected override getOptionItemByViewType(viewType: number, option: BaseOption, props: ItemProps): ReactNode {
    // Anything that isn't a cover goes to the base class, which draws the usual rows.
    if (viewType !== VIEW_TYPE_COVER && viewType !== VIEW_TYPE_Max_COVER) {
      return super.getOptionItemByViewType(viewType, option, props);
    }
    // Both covers have the same size; only `VIEW_TYPE_COVER` gets the frame, whose hidden overflow
    // cuts the picture to the round corners.
    return (
      <View style={[styles.cover, viewType === VIEW_TYPE_COVER && styles.frame]}>
        <Image
          source={G_URI_IMAGE(option.value as string) as { uri: string }}
          contentFit="contain"
          style={styles.picture}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  cover: { alignSelf: 'center', marginBottom: G_DP(20) },
  frame: { borderWidth: 4, borderColor: '#FFB604', borderRadius: G_DP(30), overflow: 'hidden' },
  picture: { width: G_DP(170), height: G_DP(207) },
});
