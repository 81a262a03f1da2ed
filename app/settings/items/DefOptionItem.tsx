/*
 * Lays out a row from small render methods that subclasses override one by one. `renderOption`
 * puts the body above the remark; the body joins icon, names, value and right end. The value is
 * worked out before the layout, because the width of the names column depends on whether there is
 * one. Styles missing on the option come from one shared default.
 */
import type { ReactNode } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { Image } from '@/widgets/basic/Image';
import { type DefOption, DefStyle } from '../options/DefOption';
import { BaseOptionItem } from './BaseOptionItem';
import { cornerStyle } from './cornerStyle';
import { WaitApplyText } from './WaitApplyText';

/**
 * Shared by all rows, so it must not be changed while drawing.
 */
const DEFAULT_STYLE = new DefStyle();
const ICON_SIZE = 52;

/** A plain row, with a note below. The rows built on it replace parts of it. */
export class DefOptionItem<Option extends DefOption = DefOption> extends BaseOptionItem<Option> {
  /** How many lines a long name may take. */
  protected readonly nameLines: number = 1;

  /**
   * A subclass that wraps this result, as the clickable row does, wraps the remark along with the
   * body.
   */
  renderOption(option: Option): ReactNode {
    return (
      <>
        {this.renderBody(option)}
        {this.renderFooter(option)}
      </>
    );
  }

  protected renderBody(option: Option): ReactNode {
    const { viewStyle: { width, backgroundColor } = DEFAULT_STYLE } = option;
    // The corners get the option's own style, not the default one, together with the radii that
    // the group worked out for this place.
    const corners = cornerStyle(option.viewStyle, this.props.borderRadii);
    // A value that isn't known must not look like an empty one.
    const value = option.isValueUnknown ? null : this.renderValue(option);
    // The names column grows only when nothing stands to its right in the values column. If it
    // didn't, the right end would move up against the name; if it always did, it would compete
    // with the value for space. The waiting note counts as a value here, so it appears even while
    // the value is unknown.
    return (
      <View style={[styles.body, corners, { backgroundColor }, width !== undefined && { width: G_DP(width) }]}>
        {this.renderIcon(option)}
        <View style={[styles.names, !value && !option.waitApply && styles.alone]}>
          {this.renderName(option)}
          {this.renderSubName(option)}
        </View>
        {(value || option.waitApply) && (
          <View style={styles.values}>
            {value}
            {option.waitApply && <WaitApplyText />}
          </View>
        )}
        {this.renderIconRight(option)}
      </View>
    );
  }

  protected renderIcon({ icon, viewStyle }: Option): ReactNode {
    if (!icon) return null;
    // A size from the style is scaled just like the default of 52.
    const size = G_DP(viewStyle?.iconSize ?? ICON_SIZE);
    return (
      <Image
        source={G_URI_IMAGE(icon) as { uri: string }}
        contentFit="contain"
        style={[styles.icon, { width: size, height: size }]}
      />
    );
  }

  protected renderName({ name, viewStyle = DEFAULT_STYLE }: Option): ReactNode {
    return (
      <Text numberOfLines={this.nameLines} style={[styles.name, { color: viewStyle.nameTextColorNormal }]}>
        {name}
      </Text>
    );
  }

  protected renderSubName({ subName }: Option): ReactNode {
    if (!subName) return null;
    return (
      <Text numberOfLines={2} style={styles.subName}>
        {subName}
      </Text>
    );
  }

  /**
   * A convertor takes precedence over the stored value and gets the whole option. Either may yield
   * one value or an array of lines.
   */
  protected renderValue(option: Option): ReactNode {
    const { viewStyle = DEFAULT_STYLE } = option;
    const value = option.valueConvertor ? option.valueConvertor(option) : option.value;
    if (!Array.isArray(value)) {
      return this.renderValueText(value, viewStyle.valueTextColorNormal, viewStyle.valueTextSizeFisrtLine);
    }
    // The first line is stressed and the others are plain. For ['A', 'B'], 'A' gets the stress
    // colour and first-line size, 'B' the normal colour and the size for other lines.
    return value.map((line, index) =>
      index === 0
        ? this.renderValueText(line, viewStyle.valueTextColorStress, viewStyle.valueTextSizeFisrtLine, index)
        : this.renderValueText(line, viewStyle.valueTextColorNormal, viewStyle.valueTextSizeOtherLine, index),
    );
  }

  protected renderValueText(text: unknown, color: ColorValue, fontSize: number, line = 0): ReactNode {
    // Every falsy value is dropped, so a number 0 draws nothing, while the string '0' is drawn.
    if (!text) return null;
    return (
      <Text key={line} numberOfLines={1} style={[styles.value, { color, fontSize }]}>
        {String(text)}
      </Text>
    );
  }

  protected renderIconRight(_option: Option): ReactNode {
    return null;
  }

  /**
   * The plain remark decides whether there is a footer at all: coloured parts in `remarksArray`
   * replace its text, but without a remark they are not drawn.
   */
  protected renderFooter(option: Option): ReactNode {
    const remark = option.remarkConvertor ? option.remarkConvertor(option) : option.remark;
    if (!remark) return null;
    // Radii run top, top, bottom, bottom, so the fourth is a bottom corner. A 0 there means
    // another row is joined below, and the note takes the block's background. Without radii it is
    // undefined and the note keeps its outer margins.
    const [, , , bottomRadius] = this.props.borderRadii ?? [];
    return (
      <Text style={[styles.remark, bottomRadius === 0 && styles.innerRemark]}>
        {option.remarksArray?.length
          ? option.remarksArray.map(({ text, color }, index) => (
              <Text key={index} style={color ? { color } : undefined}>
                {text}
              </Text>
            ))
          : remark}
      </Text>
    );
  }
}

/**
 * When space runs short, the shrink factor of 1000 against 1 makes the values column give way
 * first, down to its minimum width of 82; after that the names shrink.
 */
const styles = StyleSheet.create({
  body: { flexDirection: 'row', alignItems: 'center', minHeight: 57, paddingRight: 15 },
  icon: { marginLeft: 15, marginVertical: 12, borderRadius: 12 },
  names: { flexShrink: 1, marginLeft: 15, paddingVertical: 10 },
  alone: { flexGrow: 1 },
  name: { fontSize: 15, lineHeight: 20 },
  subName: { marginTop: 4, fontSize: 14, color: '#98A5B3' },
  // A long name and a long value share the row; the waiting note is never cut.
  values: { flexGrow: 1, flexShrink: 1000, minWidth: 82, marginLeft: 10, paddingVertical: 8, alignItems: 'flex-end' },
  value: { lineHeight: 20 },
  remark: { marginTop: 8, marginHorizontal: 15, fontSize: 13, lineHeight: 20, color: '#7A8A99' },
  // Between the rows of a joined block the note is part of the block.
  innerRemark: {
    marginTop: 0,
    marginHorizontal: 0,
    paddingHorizontal: 15,
    paddingBottom: 12,
    backgroundColor: '#FFF',
  },
});
