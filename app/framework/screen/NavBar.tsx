/*
 * Draws a page's top bar from one options object: a left button, a title and a right button, each
 * left out when its option is empty. The setters write into that same object and force a new
 * drawing, so the options, not component state, hold what is shown. Both sides wrap their content
 * in a press area, which drops quick repeated taps before the page's handler is called; a custom
 * right element is drawn without it.
 */
import { Component, isValidElement, type ReactNode, useRef } from 'react';
import {
  type ColorValue,
  Image,
  type ImageSourcePropType,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { NavBarStyles } from '../style/NavBarStyles';
import { Text } from '../style/Text';
import type { NavBarOptions } from '../style/ViewProps';
import { uptime } from '../utils/uptime';
import { describeButton } from './describeButton';

interface NavBarProps {
  options?: NavBarOptions;
  leftButtonPress: () => void;
  rightButtonPress: () => void;
}

interface PressAreaProps {
  label: string;
  style: StyleProp<ViewStyle>;
  onPress: () => void;
  children: ReactNode;
}

const DOUBLE_TAP_MS = 400;

/** A second tap within a moment does nothing, unless the button has become another one. */
function PressArea({ label, style, onPress, children }: PressAreaProps) {
  // Minus infinity lets the first tap through, however early it comes.
  const lastTap = useRef(Number.NEGATIVE_INFINITY);
  const handlePress = () => {
    const now = uptime();
    // After a tap at 1000, one at 1300 is dropped and one at 1400 counts. A dropped tap doesn't
    // move the mark, so steady tapping still gets through now and then.
    if (now - lastTap.current < DOUBLE_TAP_MS) return;
    lastTap.current = now;
    onPress();
  };
  return (
    <Pressable accessibilityRole="button" accessibilityLabel={label} style={style} onPress={handlePress}>
      {children}
    </Pressable>
  );
}

/** Pictures of the app are numbers on phones and records in browsers. */
const isPicture = (button: NavBarOptions['rightButton']): button is ImageSourcePropType =>
  typeof button === 'number' || (typeof button === 'object' && !isValidElement(button));

/** A picture takes the button's style, but a text colour in it means nothing to a picture. */
function withoutColor(style: StyleProp<ViewStyle & { color?: ColorValue }>): ViewStyle {
  // Flattening an empty style gives undefined, hence the empty record to take apart.
  const { color: _, ...rest } = StyleSheet.flatten(style) ?? {};
  return rest;
}

/** The bar at the top of a page. Its setters change the page's options in place and draw the bar again. */
export class NavBar extends Component<NavBarProps> {
  private get options(): NavBarOptions {
    return this.props.options ?? {};
  }

  private change(options: NavBarOptions): void {
    // The object stays the same one, so React sees no changed prop; without the forced update the
    // bar would keep its old look.
    Object.assign(this.options, options);
    this.forceUpdate();
  }

  setLeft(leftButton: NavBarOptions['leftButton']): void {
    this.change({ leftButton });
  }

  setTitle(title: NavBarOptions['title']): void {
    // A missing title is stored as an empty text, which renderTitle draws as nothing.
    this.change({ title: title ?? '' });
  }

  setRight(rightButton: NavBarOptions['rightButton']): void {
    this.change({ rightButton });
  }

  private renderLeft(): ReactNode {
    const { leftButton, leftButtonImage, leftButtonStyle, leftTextStyle } = this.options;
    if (!leftButton) return null;
    let content: ReactNode = leftButton;
    // A number here only says that the button is a picture; the source comes from leftButtonImage.
    if (typeof leftButton === 'number') {
      content = (
        <Image source={leftButtonImage} resizeMode="contain" style={[styles.backPicture, leftButtonStyle as object]} />
      );
    } else if (typeof leftButton === 'string') {
      content = (
        <Text numberOfLines={1} style={[NavBarStyles.navBarLeftButtonText, leftTextStyle]}>
          {leftButton}
        </Text>
      );
    }
    // The label is also the key: when it changes, React mounts a new press area with no last tap,
    // so the new button answers at once.
    const label = describeButton(leftButton, '返回');
    return (
      <PressArea
        key={label}
        label={label}
        style={[NavBarStyles.navBarLeftItem, leftButtonStyle]}
        onPress={this.props.leftButtonPress}
      >
        {content}
      </PressArea>
    );
  }

  private renderTitle(): ReactNode {
    const { title, titleStyle } = this.options;
    // An element is drawn as it is, without the header role or the title's style.
    if (!title || isValidElement(title)) return title || null;
    return (
      <Text accessibilityRole="header" numberOfLines={1} style={[styles.title, titleStyle]}>
        {title}
      </Text>
    );
  }

  private renderRight(): ReactNode {
    const { rightButton, rightButtonStyle, rightTitleStyle, isCustom } = this.options;
    if (!rightButton) return null;
    // Such an element handles its own presses; rightButtonPress isn't attached to it.
    if (isCustom && isValidElement(rightButton)) return rightButton;
    let content = rightButton as ReactNode;
    if (isPicture(rightButton)) {
      content = <Image source={rightButton} style={[styles.rightPicture, withoutColor(rightButtonStyle) as object]} />;
    } else if (typeof rightButton === 'string') {
      content = (
        <Text numberOfLines={1} style={[NavBarStyles.navBarButtonText, rightTitleStyle]}>
          {rightButton}
        </Text>
      );
    }
    // As on the left, another label means a fresh press area, while a new look under the same
    // label keeps the pause between taps.
    const label = describeButton(rightButton, '更多');
    return (
      <PressArea
        key={label}
        label={label}
        style={[NavBarStyles.navBarRightItem, withoutColor(rightButtonStyle)]}
        onPress={this.props.rightButtonPress}
      >
        {content}
      </PressArea>
    );
  }

  override render(): ReactNode {
    return (
      <View style={[NavBarStyles.navBar, styles.bar, this.options.style]}>
        <View style={NavBarStyles.navBarLeft}>{this.renderLeft()}</View>
        <View style={NavBarStyles.navBarCenter}>{this.renderTitle()}</View>
        <View style={NavBarStyles.navBarRight}>{this.renderRight()}</View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  // As wide as the page, also after a foldable phone was opened.
  bar: { right: 0 },
  backPicture: { width: 8, height: 14 },
  rightPicture: { width: 20, height: 20 },
  title: { fontSize: 16 },
});
