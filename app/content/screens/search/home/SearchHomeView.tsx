/*
 * Offers a search field with past searches and popular words beneath it. The typed text lives in
 * the state and steers both: it filters the history, and the popular words are there only while it
 * is empty. Typing, a chip and a popular word all end in the same onSearchPress event, and the
 * controller decides what the text leads to. The history comes in from the controller, which sets
 * historyData directly.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { KeywordChips } from '@/widgets/flows/KeywordChips';
import { SearchInputBar } from '@/widgets/search/SearchInputBar';
import { HOT_WORDS } from './hotWords';

interface SearchHomeEvents {
  onSearchPress: [text: string];
  onPressClearHistory: [];
  onBackPress: [];
}

interface SearchHomeState {
  text: string;
  historyData: string[];
}

export class SearchHomeView extends BasePageView<
  { hint: string; searchText: string },
  SearchHomeEvents,
  SearchHomeState
> {
  override hasIPhoneXBottom = true;
  /**
   * The text passed to the page is only its first value; from then on the state alone counts.
   */
  override state: SearchHomeState = { text: this.props.args.searchText, historyData: [] };

  /**
   * For words that are tapped instead of typed. The field takes over the word, and the event
   * carries it as an argument, because the new state may not be in place yet.
   */
  private readonly search = (text: string): void => {
    this.setState({ text });
    this.emit('onSearchPress', text);
  };

  override renderChildren(): ReactNode {
    const { text, historyData } = this.state;
    // What was typed narrows down what is offered.
    const matching = historyData.filter((keyword) => keyword.includes(text.trim()));
    // Taps are handled while the keyboard is up, or the first tap on a word would merely close it.
    // The popular words test the untrimmed text: a single blank hides them but still shows the
    // whole history.
    return (
      <View style={styles.page}>
        <SearchInputBar
          autoFocus
          showBackButton
          placeholder={this.props.args.hint}
          searchText={text}
          onChangeText={(typed) => this.setState({ text: typed })}
          onSearchPress={() => this.emit('onSearchPress', this.state.text)}
          onPressBack={() => this.emit('onBackPress')}
        />
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          {matching.length > 0 && (
            <>
              <SectionTitle
                title="历史记录"
                // It clears them all: it stands where the user sees them all.
                action={matching.length === historyData.length ? '清空' : undefined}
                onPress={() => this.emit('onPressClearHistory')}
              />
              <View style={styles.history}>
                <KeywordChips keywords={matching} onPress={this.search} />
              </View>
            </>
          )}
          {text === '' && (
            <>
              <SectionTitle title="搜索发现" />
              <View style={styles.words}>
                {HOT_WORDS.map(({ name, isHot }) => (
                  <Button key={name} style={styles.word} onPress={() => this.search(name)}>
                    <Text numberOfLines={1} style={ViewProps.TEXT_BODY}>
                      {name}
                    </Text>
                    {isHot && <ImageView source={G_IMAGE('search_hot.png')} style={styles.hot} />}
                  </Button>
                ))}
              </View>
            </>
          )}
        </ScrollView>
      </View>
    );
  }
}

/**
 * Two words of 50% fill a row exactly. A horizontal gap between them would push the second one
 * onto a new row.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: G_STATUS_HEIGHT, backgroundColor: ViewProps.BG_COLOR_2 },
  content: { paddingBottom: 40 },
  history: { paddingHorizontal: ViewProps.SPACE, paddingTop: 12 },
  words: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: ViewProps.SPACE, paddingTop: 8 },
  word: { width: '50%', height: 44, flexDirection: 'row', alignItems: 'center', gap: 6 },
  hot: { width: 14, height: 14 },
});
