import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { CodeField } from '@/widgets/basic/CodeField';
import { Page } from '@/widgets/basic/Page';

const PASSWORD_LENGTH = 6;

export class GuardSetupPasswordView extends BasePageView<object, { onChangeText: [string] }, { password: string }> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('家长密码');
  override state = { password: '' };

  private readonly handleChange = (password: string): void => {
    this.setState({ password });
    if (password.length === PASSWORD_LENGTH) this.emit('onChangeText', password);
  };

  override renderChildren(): ReactNode {
    const { password } = this.state;
    return (
      <Page>
        <View style={styles.content}>
          <Text accessibilityRole="header" style={styles.title}>
            请设置密码
          </Text>
          <Text style={ViewProps.TEXT_NOTE}>密码由6位数字组成</Text>
          <CodeField
            accessibilityLabel="家长密码"
            autoFocus
            keyboardType="number-pad"
            maxLength={PASSWORD_LENGTH}
            secureTextEntry
            style={styles.dots}
            onChangeText={this.handleChange}
          >
            {Array.from({ length: PASSWORD_LENGTH }, (_, index) => (
              <View key={index} style={[styles.dot, index < password.length && styles.filled]} />
            ))}
          </CodeField>
        </View>
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: 60 },
  title: { ...ViewProps.TEXT_HEADING, fontSize: 22, lineHeight: 30, marginBottom: 8 },
  dots: { flexDirection: 'row', gap: 22, marginTop: 26, padding: 20 },
  dot: { width: 16, height: 16, borderRadius: 8, borderWidth: 1.5, borderColor: ViewProps.COLOR_WEAK_TEXT },
  filled: { borderColor: ViewProps.COLOR_MAIN, backgroundColor: ViewProps.COLOR_MAIN },
});
