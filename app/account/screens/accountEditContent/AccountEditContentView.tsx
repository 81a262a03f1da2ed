import { createRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, ViewProps } from '@/framework';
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

  getTextInputValue(): string {
    return this.input.current?.text ?? '';
  }

  override renderChildren(): ReactNode {
    const { data = '', title = '修改称呼', placeholder = '' } = this.props.args;
    return (
      <View style={[ViewProps.CONTAINER_NORMAL_STYLE, styles.page]}>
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
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { padding: 15, backgroundColor: ViewProps.COLOR_BG },
  input: {
    height: 54,
    paddingHorizontal: 15,
    borderRadius: 12,
    fontSize: 16,
    color: ViewProps.COLOR_TITLE,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
});
