/*
 * Shows a card with a text field and a help button for each entry of `FIELDS`, and keeps what is
 * typed in its state. Typing emits nothing: the controller reads both texts through `texts` when
 * the parent confirms or leaves. The help button emits the key of its field.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { TextField } from '@/widgets/basic/TextField';

interface Texts {
  /** To be practised. */
  text: string;
  translate: string;
}

/**
 * Key in the state, label, placeholder. `as const` keeps the keys literal, so they can index the
 * state and serve as the event's argument.
 */
const FIELDS = [
  ['text', '原文', '请输入原文…'],
  ['translate', '翻译', '请输入翻译…'],
] as const;

export class KnowledgeCustomMadeView extends BasePageView<object, { onPressTips: [field: keyof Texts] }, Texts> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('自定义添加', '确定添加', null, {
    rightTitleStyle: { fontSize: 14, color: ViewProps.COLOR_MAIN },
  });
  override state: Texts = { text: '', translate: '' };

  /**
   * This is the state object itself, so callers may only read it.
   */
  get texts(): Texts {
    return this.state;
  }

  /**
   * `setState` merges, so typing in one field leaves the other alone. The cast is needed because
   * TypeScript widens a computed key to any string.
   */
  override renderChildren(): ReactNode {
    return (
      <Page>
        {FIELDS.map(([field, name, placeholder]) => (
          <Card key={field} isPadded>
            <View style={styles.line}>
              <Text style={styles.name}>{`${name}：`}</Text>
              <Button
                accessibilityLabel={`${name}说明`}
                style={styles.help}
                onPress={() => this.emit('onPressTips', field)}
              >
                <ImageView source={G_IMAGE('ui_query_icon.png')} style={styles.helpPicture} />
              </Button>
            </View>
            <TextField
              multiline
              accessibilityLabel={name}
              placeholder={placeholder}
              value={this.state[field]}
              onChangeText={(typed) => this.setState({ [field]: typed } as Pick<Texts, typeof field>)}
              style={styles.input}
            />
          </Card>
        ))}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  name: { ...ViewProps.TEXT_TITLE, fontWeight: 'bold' },
  help: { width: 22, height: 22 },
  helpPicture: { width: 22, height: 22 },
  input: {
    ...ViewProps.TEXT_BODY,
    height: 93,
    marginTop: 10,
    padding: 10,
    borderRadius: ViewProps.CORNER_SMALL,
    backgroundColor: ViewProps.COLOR_BG_LABEL,
  },
});
