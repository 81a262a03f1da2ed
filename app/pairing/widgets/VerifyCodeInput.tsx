import { Component, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { CodeField } from '@/widgets/basic/CodeField';

interface VerifyCodeInputProps {
  /** The number of boxes. */
  length: number;
  boxStyle?: StyleProp<ViewStyle>;
  boxTextStyle?: StyleProp<TextStyle>;
  onTextChange?: (code: string) => void;
}

const cleanCode = (text: string): string => text.replace(/[^a-z0-9]/gi, '').toUpperCase();

/** A code of letters and digits, one box for each. */
export class VerifyCodeInput extends Component<VerifyCodeInputProps, { text: string }> {
  override state = { text: '' };

  getText(): string {
    return this.state.text;
  }

  private readonly handleChange = (typed: string): void => {
    const text = cleanCode(typed).slice(0, this.props.length);
    this.setState({ text });
    this.props.onTextChange?.(text);
  };

  override render(): ReactNode {
    const { length, boxStyle, boxTextStyle } = this.props;
    const { text } = this.state;
    return (
      <CodeField
        isVerbatim
        accessibilityLabel="配对码"
        autoCapitalize="characters"
        autoFocus
        value={text}
        onChangeText={this.handleChange}
      >
        <View aria-hidden style={styles.boxes}>
          {Array.from({ length }, (_, index) => (
            <View key={index} style={[styles.box, index === text.length && styles.nextBox, boxStyle]}>
              <Text noFit style={boxTextStyle}>
                {text[index] ?? ''}
              </Text>
            </View>
          ))}
        </View>
      </CodeField>
    );
  }
}

const styles = StyleSheet.create({
  boxes: { flexDirection: 'row', justifyContent: 'space-between' },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: ViewProps.COLOR_SPLIT,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  nextBox: { borderColor: ViewProps.COLOR_MAIN },
});
