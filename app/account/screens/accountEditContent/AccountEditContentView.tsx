/*
 * Shows one text field in a card, with a confirming and a cancelling button in the navigation bar.
 * The field keeps its text itself: the args give only the initial value, and the controller
 * fetches the result through getTextInputValue when the right button is pressed.
 */
import { createRef, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BasePageView, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Page } from '@/widgets/basic/Page';
import { TextInputView } from '@/widgets/common/TextInputView';

interface AccountEditContentArgs {
  data?: string;
  title?: string;
  placeholder?: string;
}

const MOST_CHARACTERS = 10;

export class AccountEditContentView extends BasePageView<AccountEditContentArgs> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title ?? '修改称呼', '完成', '取消', {
    leftTextStyle: { fontSize: 14, color: ViewProps.COLOR_BODY },
    rightTitleStyle: { fontSize: 14, fontWeight: 'bold', color: ViewProps.COLOR_MAIN },
  });

  override hasIPhoneXBottom = true;

  private readonly input = createRef<TextInputView>();

  /**
   * An unmounted field counts as empty, and the controller then shows a toast instead of closing
   * the page.
   */
  getTextInputValue(): string {
    return this.input.current?.text ?? '';
  }

  override renderChildren(): ReactNode {
    // The defaults replace undefined only. Without title and placeholder the field is labelled
    // 修改称呼.
    const { data = '', title = '修改称呼', placeholder = '' } = this.props.args;
    return (
      <Page>
        <Card>
          <TextInputView
            ref={this.input}
            autoFocus
            accessibilityLabel={placeholder || title}
            clearButtonMode="while-editing"
            defaultValue={data}
            maxLength={MOST_CHARACTERS}
            placeholder={placeholder}
            placeholderTextColor={ViewProps.COLOR_SUBTITLE}
            returnKeyType="done"
            style={styles.input}
          />
        </Card>
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  input: { height: 54, paddingHorizontal: ViewProps.SPACE, fontSize: 16 },
});
