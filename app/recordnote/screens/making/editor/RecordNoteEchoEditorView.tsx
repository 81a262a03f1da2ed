import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { CheckButton } from '@/widgets/basic/CheckButton';
import { Page } from '@/widgets/basic/Page';
import { TextField } from '@/widgets/basic/TextField';
import { StatePageView } from '@/widgets/pages/StatePageView';
import type { SentenceEnd } from '../../../flows/splitSentences';

interface Symbols {
  symbols: readonly SentenceEnd[];
}

interface EditorEvents {
  onInputChange: [text: string];
  onPressSymbol: [symbol: SentenceEnd];
}

const PLACEHOLDER = '请输入或粘贴文件内容';

export class RecordNoteEchoEditorView extends StatePageView<Symbols, EditorEvents, Symbols> {
  override navBarOptions = { ...ViewProps.NAVBAR_STYLE('编辑', '生成'), style: { borderBottomWidth: 0 } };
  override hasIPhoneXBottom = true;
  override state: Symbols = { symbols: this.props.args.symbols };

  private renderSymbols(): ReactNode {
    return (
      <View style={styles.symbols}>
        {this.state.symbols.map((symbol) => (
          <CheckButton
            key={symbol.type}
            isChecked={symbol.selected}
            accessibilityLabel={symbol.type}
            style={[styles.symbol, symbol.selected && styles.selected]}
            onPress={() => this.emit('onPressSymbol', symbol)}
          >
            <Text noFit numberOfLines={1} style={styles.symbolText}>
              {symbol.type}
            </Text>
          </CheckButton>
        ))}
      </View>
    );
  }

  override renderChildren(): ReactNode {
    return (
      <Page style={styles.page}>
        <TextField
          multiline
          accessibilityLabel={PLACEHOLDER}
          allowFontScaling={false}
          placeholder={PLACEHOLDER}
          style={styles.field}
          onChangeText={(text) => this.emit('onInputChange', text)}
        />
        {this.renderSymbols()}
        <Text style={styles.note}>注：输入的内容讲自动根据标点符号进行拆句</Text>
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
  field: {
    height: 260,
    margin: ViewProps.SPACE,
    padding: 12,
    borderRadius: ViewProps.CORNER_SMALL,
    fontSize: 16,
    lineHeight: 26,
    backgroundColor: ViewProps.COLOR_TOPIC_BG,
  },
  symbols: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: ViewProps.SPACE - 4 },
  // Five to a row.
  symbol: {
    width: '20%',
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 4,
    borderColor: ViewProps.BG_COLOR_2,
    borderRadius: 12,
    backgroundColor: '#A3AFBB',
  },
  selected: { backgroundColor: '#FFB806' },
  symbolText: { fontSize: 13, fontWeight: '600', color: '#fff' },
  note: { ...ViewProps.TEXT_NOTE, margin: ViewProps.SPACE, color: '#E64545' },
});
