import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/widgets/basic/Button';
import { Image } from '@/widgets/basic/Image';
import type { ClickableOption } from '../options/ClickableOption';
import { DefOptionItem } from './DefOptionItem';

/** A row that can be pressed. */
export class ClickableOptionItem<Option extends ClickableOption = ClickableOption> extends DefOptionItem<Option> {
  /** A screen reader reaches what can be pressed in the row only when the row isn't one button. */
  protected readonly hasControl: boolean = false;

  override renderOption(option: Option): ReactNode {
    if (!option.clickable) return super.renderOption(option);
    const { hasControl } = this;
    return (
      <Button
        accessible={!hasControl}
        role={hasControl ? 'none' : 'button'}
        pressInOpacity={0.8}
        onPress={() => this.notifyMutualProduced()}
      >
        {super.renderOption(option)}
      </Button>
    );
  }

  protected override renderIconRight(_option: Option): ReactNode {
    return <Image source={G_IMAGE('arrow_gray.png') as number} contentFit="contain" style={styles.arrow} />;
  }
}

const styles = StyleSheet.create({
  arrow: { width: 8, height: 11, marginLeft: 10 },
});
