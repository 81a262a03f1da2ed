/*
 * Takes a pasted share text in one field and hands it on with a press of the button. The text
 * lives in this page's state and is emitted unchanged; the controller judges it and either shows a
 * toast or opens the next page, so a refused text is still here to be mended.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { TextField } from '@/widgets/basic/TextField';

const LABEL = '粘贴百度网盘分享链接';
const SAMPLE = '示例：\n链接：https://pan.baidu.com/s/1VelkoGushi2026abcdefgh?pwd=ab12\n提取码：ab12';

export class GenerateShareSpaceView extends BasePageView<
  unknown,
  { onGenerateShareSpace: [text: string] },
  { text: string }
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('提取码空间');
  override hasIPhoneXBottom = true;
  /**
   * The field is controlled by this state, so it starts as an empty text, not as undefined.
   */
  override state = { text: '' };

  override renderChildren(): ReactNode {
    const { text } = this.state;
    return (
      <Page style={styles.page}>
        <Text style={styles.label}>{LABEL}</Text>
        <TextField
          multiline
          accessibilityLabel={LABEL}
          allowFontScaling={false}
          autoCapitalize="none"
          placeholder={SAMPLE}
          value={text}
          style={styles.field}
          onChangeText={(typed) => this.setState({ text: typed })}
        />
        <NButton text="生成提取码空间" style={styles.button} onPress={() => this.emit('onGenerateShareSpace', text)} />
      </Page>
    );
  }
}

/**
 * With a padding of 12 above and below, 130 leaves 106 for text, which is five lines of 21. The
 * field turns font scaling off, so that count holds for larger system fonts too.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
  label: { ...ViewProps.TEXT_TITLE, margin: ViewProps.SPACE, fontWeight: '600' },
  field: {
    height: 130,
    marginHorizontal: ViewProps.SPACE,
    padding: 12,
    borderRadius: ViewProps.CORNER_SMALL,
    fontSize: 14,
    lineHeight: 21,
    backgroundColor: ViewProps.COLOR_TOPIC_BG,
  },
  button: { marginTop: 60, marginHorizontal: ViewProps.SPACE },
});
