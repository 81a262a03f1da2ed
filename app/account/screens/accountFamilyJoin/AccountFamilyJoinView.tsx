/*
 * Draws the preset relations as two rows of buttons, a free entry below them and the button that
 * applies. The state holds which relation is marked and whether the request has been sent; the
 * typed text isn't part of it. Presses, focus and typing go to the controller as events, and it
 * answers through `refreshData` and `setApplyEnable`. A press therefore marks a button only after
 * the controller has taken the choice.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { TextInputView } from '@/widgets/common/TextInputView';
import { ApplyButton } from '../ApplyButton';
import { RELATIONS } from './relations';

interface JoinEvents {
  itemClick: [relation: string];
  onTextInputFocus: [];
  onChangeText: [text: string];
  onClickApplyJoin: [];
}

interface JoinState {
  /** The relation whose button is marked. */
  isWho: string;
  /**
   * Turns the apply button off and changes its text.
   */
  isApplied: boolean;
}

const MOST_CHARACTERS = 5;
/**
 * Two rows of four: '爸爸' to '婶婶', then '爷爷' to '姐姐'. A ninth relation would land in the second
 * row, while the widths below are worked out for four in a row.
 */
const ROWS = [RELATIONS.slice(0, 4), RELATIONS.slice(4)];

export class AccountFamilyJoinView extends BasePageView<unknown, JoinEvents, JoinState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('宝宝怎么称呼你？');
  override hasIPhoneXBottom = true;
  override state: JoinState = { isWho: '', isApplied: false };

  /**
   * '' unmarks the buttons, as no relation is empty. The text in the free entry stays, because the
   * input isn't given its value from the state.
   */
  refreshData(isWho: string): void {
    this.setState({ isWho });
  }

  setApplyEnable(isApplied: boolean): void {
    this.setState({ isApplied });
  }

  /**
   * An arrow function in a field, so that `this` still holds when it's passed to `map` by itself.
   * The marked button is disabled and sends no second `itemClick`; its look comes from the
   * `chosen` styles.
   */
  private readonly renderRelation = (relation: string): ReactNode => {
    const isChosen = relation === this.state.isWho;
    return (
      <Button
        key={relation}
        disabled={isChosen}
        disabledOpacity={1}
        accessibilityLabel={relation}
        accessibilityState={{ selected: isChosen, disabled: isChosen }}
        style={[styles.relation, isChosen && styles.chosen]}
        onPress={() => this.emit('itemClick', relation)}
      >
        <Text noFit style={[styles.relationText, isChosen && styles.chosenText]}>
          {relation}
        </Text>
      </Button>
    );
  };

  override renderChildren(): ReactNode {
    const { isApplied } = this.state;
    return (
      <Page style={styles.page}>
        <View style={styles.content}>
          {ROWS.map((relations) => (
            <View key={relations[0]} style={styles.row}>
              {relations.map(this.renderRelation)}
            </View>
          ))}
          <View style={styles.entry}>
            <ImageView source={G_IMAGE('icon_edit_1.png')} style={styles.entryIcon} />
            <TextInputView
              accessibilityLabel="其他称呼"
              placeholder="其他"
              placeholderTextColor={ViewProps.COLOR_SUBTITLE}
              maxLength={MOST_CHARACTERS}
              returnKeyType="done"
              style={styles.input}
              changeText={(text) => this.emit('onChangeText', text)}
              onFocus={() => this.emit('onTextInputFocus')}
            />
          </View>
          {/* Scrolls too: on a small phone the keyboard leaves no room for it under the entry. */}
          <View style={styles.bottom}>
            <ApplyButton
              text={isApplied ? '等待管理员同意' : '申请加入'}
              disabled={isApplied}
              onPress={() => this.emit('onClickApplyJoin')}
            />
          </View>
        </View>
      </Page>
    );
  }
}

/**
 * Keeps four buttons and their three gaps within the window. At a width of 320 it's 320 / 4 - 10 =
 * 70, and the row takes 70 * 4 + 8 * 3 = 304. At 300 it's 65, and the row takes 284. Wider windows
 * stay at 70.
 */
const PILL_WIDTH = Math.min(G_WIN_WIDTH / 4 - 10, 70);
const GAP = 8;

/**
 * `entry` repeats the sum of a full row, so the free entry lines up with the buttons above it. In
 * `bottom`, the automatic top margin pushes the apply button to the lower end when there's space
 * left in the grown content; when there's none, the padding of 20 still parts it from the entry.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
  content: { flexGrow: 1, alignItems: 'center', paddingTop: 32 },
  row: { flexDirection: 'row', marginBottom: 20, gap: GAP },
  relation: {
    width: PILL_WIDTH,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 15,
    borderColor: ViewProps.COLOR_RECHARGE_BORDER,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  chosen: { borderColor: ViewProps.COLOR_BRAND, backgroundColor: ViewProps.COLOR_BRAND },
  relationText: { fontSize: 14, color: ViewProps.COLOR_BODY },
  chosenText: { fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    width: PILL_WIDTH * 4 + GAP * 3,
    height: 40,
    marginTop: 8,
    paddingHorizontal: 16,
    borderRadius: 20,
    backgroundColor: ViewProps.COLOR_BG_LABEL,
  },
  entryIcon: { width: 14, height: 14, marginRight: 8 },
  input: { flex: 1, height: 40, fontSize: 14 },
  bottom: { marginTop: 'auto', paddingTop: 20 },
});
