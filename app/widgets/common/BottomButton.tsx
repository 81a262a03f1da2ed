import { StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { NButton, type NButtonProps } from '../basic/NButton';
import { NShadow } from './NShadow';

type BottomButtonProps = Pick<NButtonProps, 'text' | 'onPress' | 'disabled' | 'disabledCanClick' | 'renderContent'>;

/** The bar at the bottom of a page with its one main action. */
export function BottomButton({ text, onPress, disabled, disabledCanClick, renderContent }: BottomButtonProps) {
  return (
    <NShadow style={styles.bar}>
      <View style={styles.place}>
        <NButton
          text={text}
          onPress={onPress}
          disabled={disabled}
          disabledCanClick={disabledCanClick}
          renderContent={renderContent}
          style={styles.button}
        />
      </View>
    </NShadow>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: G_WIN_WIDTH,
    height: G_PD_WIDTH(68) + G_IOS_IPHONEX_MARGIN_BOTTOM,
    backgroundColor: ViewProps.BG_COLOR_2,
    shadowOpacity: 0.1,
    shadowRadius: 6,
    shadowOffset: { width: 0, height: -3 },
  },
  place: { height: G_PD_WIDTH(68), alignItems: 'center', justifyContent: 'center' },
  button: { width: G_PD_WIDTH(345), height: 50 },
});
