/*
 * Draws the fault report form: a photo button beside the book title, a grid of cause tags, a text
 * field with a counter, and a submit button. Taps go out as events, and the controller answers
 * through the two refresh methods, which put new tags or a new picture into state. The typed
 * description is the one thing the form changes by itself; the controller fetches it through
 * getTextInputValue.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Notice } from '@/widgets/basic/Notice';
import { Page } from '@/widgets/basic/Page';
import { TextField } from '@/widgets/basic/TextField';

export interface ErrorTag {
  /**
   * Identifies the tag when the list is loaded again, where the objects are new.
   */
  uid: number;
  name: string;
  isSelected: boolean;
}

/**
 * Each tuple lists the arguments that a listener for that event receives.
 */
interface CorrectEvents {
  onPictureClick: [];
  itemCauseClick: [tag: ErrorTag, index: number];
  onCauseSubmit: [];
}

interface CorrectState {
  tags: ErrorTag[];
  /**
   * Path of the photo; '' means none yet, and the button then shows its icon and caption.
   */
  picture: string;
  description: string;
}

/**
 * Both the limit of the text field and the second number of the counter, as in "12/140".
 */
const LONGEST_TEXT = 140;
/**
 * The width of a tag in the styles subtracts two gaps, which is right for three in a row; a
 * different number here needs a different number of gaps there.
 */
const TAGS_IN_ROW = 3;
const TAG_GAP = 10;

export class BookCorrectView extends BasePageView<{ title: string }, CorrectEvents, CorrectState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('我要报错');
  override state: CorrectState = { tags: [], picture: '', description: '' };

  renderRefreshData(tags: ErrorTag[] = []): void {
    // setState merges, so tags that arrive late leave the typed text and the photo as they are.
    this.setState({ tags });
  }

  renderRefreshCoverUrl(picture: string): void {
    this.setState({ picture });
  }

  getTextInputValue(): string {
    // Returned as typed, with spaces at the ends; the controller trims it.
    return this.state.description;
  }

  override renderChildren(): ReactNode {
    const { tags, picture, description } = this.state;
    // A tap on a tag doesn't change its look here. It sends the tag out, and the new look comes
    // with the next renderRefreshData. Double-click prevention is off for the tags, so that one
    // can be chosen and dropped again in quick succession.
    return (
      <Page
        bottom={
          <BottomBar>
            <NButton text="提交" onPress={() => this.emit('onCauseSubmit')} />
          </BottomBar>
        }
      >
        <Notice text="Velko绘本阅读时，如有错误，可长按订阅键报错" />
        <Card isPadded>
          <View style={styles.head}>
            <Button
              accessibilityLabel="拍照上传错误页面"
              style={styles.photo}
              onPress={() => this.emit('onPictureClick')}
            >
              {picture ? (
                <ImageView resizeMode="contain" source={G_URI_IMAGE(picture)} style={StyleSheet.absoluteFill} />
              ) : (
                <>
                  <ImageView source={G_IMAGE('add_pic.png')} style={styles.add} />
                  <Text style={ViewProps.TEXT_SMALL}>拍照上传错误页面</Text>
                </>
              )}
            </Button>
            <Text numberOfLines={2} style={styles.title}>
              {this.props.args.title}
            </Text>
          </View>
        </Card>
        <View style={styles.tags}>
          {tags.map((tag, index) => (
            <Button
              key={index}
              preventDoubleClick={false}
              accessibilityState={{ selected: tag.isSelected }}
              style={[styles.tag, tag.isSelected && styles.chosenTag]}
              onPress={() => this.emit('itemCauseClick', tag, index)}
            >
              <Text numberOfLines={2} style={styles.tagName}>
                {tag.name}
              </Text>
            </Button>
          ))}
        </View>
        <Card isPadded>
          <TextField
            multiline
            placeholder="其他问题描述"
            placeholderTextColor={ViewProps.COLOR_BODY_MINOR}
            maxLength={LONGEST_TEXT}
            value={description}
            style={styles.input}
            onChangeText={(text) => this.setState({ description: text })}
          />
          <Text style={styles.count}>{`${description.length}/${LONGEST_TEXT}`}</Text>
        </Card>
      </Page>
    );
  }
}

/**
 * The tag width is rounded down so that three always fit. Were SPACE 15 on a window 360 wide, (360
 * - 30 - 20) / 3 gives 103, and three tags with two gaps take 329 of the 330 available. Rounded up
 * to 104 they would need 332, and the third would wrap.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 15 },
  photo: {
    width: 170,
    height: 120,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: ViewProps.CORNER_SMALL,
    overflow: 'hidden',
    backgroundColor: ViewProps.COLOR_BG,
  },
  add: { width: 32, height: 32 },
  title: { ...ViewProps.TEXT_HEADING, flex: 1 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: TAG_GAP, paddingTop: 15, paddingHorizontal: ViewProps.SPACE },
  tag: {
    width: Math.floor((G_WIN_WIDTH - 2 * ViewProps.SPACE - 2 * TAG_GAP) / TAGS_IN_ROW),
    minHeight: 32,
    paddingVertical: 5,
    paddingHorizontal: 8,
    borderRadius: 16,
    justifyContent: 'center',
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  tagName: { ...ViewProps.TEXT_BODY, textAlign: 'center' },
  chosenTag: { backgroundColor: '#FFD321' },
  input: { ...ViewProps.TEXT_BODY, height: 120 },
  count: { ...ViewProps.TEXT_SMALL, textAlign: 'right' },
});
