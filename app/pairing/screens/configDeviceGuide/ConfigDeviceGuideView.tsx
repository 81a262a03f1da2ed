/*
 * Shows the guide's steps as two scroll views, pictures above and texts below, which `turn` moves
 * together. With several steps, a transparent layer over both catches vertical drags, and the
 * lists don't scroll by hand. `currentIndex` is the one source for the marks, the highlighted text
 * and the choice between the scroll tip and the confirmation. The button at the end emits
 * `onPressNext` once the user has ticked the confirmation.
 */
import { createRef, type ReactNode } from 'react';
import { PanResponder, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { type ImageName, images } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { Image } from '@/widgets/basic/Image';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Dotted } from '@/widgets/common/Dotted';
import type { BindStep } from '../../api/ConfigApi';
import { ConfigGifView } from '../../widgets/ConfigGifView';
import { ConfirmToggle } from '../../widgets/ConfirmToggle';
import { HEADER_HEIGHT, HEADER_WIDTH } from '../../widgets/pairingSizes';
import { GuideMarks } from './GuideMarks';

interface ConfigDeviceGuideEvents {
  onPressNext: [];
}

interface ConfigDeviceGuideState {
  steps: BindStep[];
  currentIndex: number;
  isConfirm: boolean;
}

/** The server may name a picture that only a newer app has. */
const isOwnPicture = (name: string): name is ImageName => Object.hasOwn(images, name);

/** A shorter drag doesn't turn to another step. */
const LEAST_DRAG = 100;
/** A finger that taps moves a little, too. */
const LEAST_MOVE = 10;

/** What to do on the device, one step after another. */
export class ConfigDeviceGuideView extends BasePageView<object, ConfigDeviceGuideEvents, ConfigDeviceGuideState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('注意事项', undefined, undefined, {
    style: { borderBottomWidth: 0 },
  });
  override state: ConfigDeviceGuideState = { steps: [], currentIndex: 0, isConfirm: false };

  private readonly pictures = createRef<ScrollViewInstance>();
  private readonly texts = createRef<ScrollViewInstance>();
  /**
   * The top of each text by step index, filled in by `onLayout`. Texts wrap to different heights,
   * so their positions can't be calculated as those of the pictures can.
   */
  private readonly textOffsets: number[] = [];

  private readonly drag = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    // A touch that began on the scroll tip belongs to that button until it has moved more than 10
    // vertically. With a `dy` of 8 it remains a tap, with 15 this layer asks to take it over as a
    // drag.
    onMoveShouldSetPanResponder: (_event, { dy }) => Math.abs(dy) > LEAST_MOVE,
    onPanResponderRelease: (_event, { dy }) => {
      // Dragging up goes forward, as in a list: a `dy` of -120 turns to the next step, 120 to the
      // one before, and 60 does nothing.
      if (Math.abs(dy) > LEAST_DRAG) this.turn(dy < 0 ? 1 : -1);
    },
  });

  reloadData({ steps }: { steps: BindStep[] }): void {
    // Replaces the steps only; `currentIndex` and `isConfirm` keep their values.
    this.setState({ steps });
  }

  private turn(direction: 1 | -1): void {
    const currentIndex = this.state.currentIndex + direction;
    // Stops at both ends: back from step 0 looks up -1, and forward from the last looks up
    // `steps.length`, and neither has a step.
    if (!this.state.steps[currentIndex]) return;
    this.setState({ currentIndex });
    // All pictures are `HEADER_HEIGHT` tall, so the third one (index 2) starts at twice that
    // height.
    this.pictures.current?.scrollTo({ y: currentIndex * HEADER_HEIGHT, animated: true });
    // A text that hasn't been laid out yet has no offset, and the list then goes to its top.
    this.texts.current?.scrollTo({ y: this.textOffsets[currentIndex] ?? 0, animated: true });
  }

  private renderPicture({ typeUrl, isLocalImage }: BindStep, index: number): ReactNode {
    // Needs both the flag and a picture of that name in the app. Otherwise `typeUrl` goes to
    // `Image` as it is, be it an address or an unknown name.
    if (isLocalImage && isOwnPicture(typeUrl))
      return <ConfigGifView key={index} source={typeUrl} style={styles.picture} />;
    return <Image key={index} source={typeUrl} contentFit="contain" style={styles.picture} />;
  }

  private renderText({ content }: BindStep, index: number): ReactNode {
    return (
      <Text
        key={index}
        style={[styles.text, index === this.state.currentIndex && styles.currentText]}
        onLayout={({ nativeEvent }) => {
          // Runs again whenever the layout changes, so the offset follows a new width or font
          // size.
          this.textOffsets[index] = nativeEvent.layout.y;
        }}
      >
        {content}
      </Text>
    );
  }

  private renderConfirmation(): ReactNode {
    // The tick is kept in the page's state, so it survives turning back, when the confirmation
    // disappears, and forward again.
    const { isConfirm } = this.state;
    return (
      <View style={styles.bottom}>
        <ConfirmToggle isConfirm={isConfirm} onPress={() => this.setState({ isConfirm: !isConfirm })} />
        <NButton text="下一步" disabled={!isConfirm} style={styles.next} onPress={() => this.emit('onPressNext')} />
      </View>
    );
  }

  override renderChildren(): ReactNode {
    const { steps, currentIndex } = this.state;
    // A single step gets no drag layer, so its text has to scroll by itself if it is long.
    const hasSeveral = steps.length > 1;
    // An empty list counts as being at its end, since 0 >= -1. The confirmation is drawn after the
    // drag layer and so lies above it; in the other order the layer would take its taps.
    const isLast = currentIndex >= steps.length - 1;
    return (
      <Page isFixed>
        <View style={styles.content}>
          <View style={styles.header}>
            <ScrollView ref={this.pictures} scrollEnabled={false} showsVerticalScrollIndicator={false}>
              {steps.map((step, index) => this.renderPicture(step, index))}
            </ScrollView>
            <GuideMarks count={steps.length} currentIndex={currentIndex} />
          </View>
          <Dotted unitWidth={4} color="#BDBDBD" style={styles.line} />
          <ScrollView
            ref={this.texts}
            scrollEnabled={!hasSeveral}
            showsVerticalScrollIndicator={false}
            style={styles.texts}
            contentContainerStyle={styles.textContent}
          >
            {steps.map((step, index) => this.renderText(step, index))}
          </ScrollView>
          {hasSeveral && (
            <View style={StyleSheet.absoluteFill} {...this.drag.panHandlers}>
              {!isLast && (
                <View style={styles.bottom}>
                  <Button accessibilityLabel="下一条" style={styles.scrollTip} onPress={() => this.turn(1)}>
                    <Image source={G_IMAGE('icon_config_scroll_tip.png') as number} style={styles.hand} />
                  </Button>
                </View>
              )}
            </View>
          )}
          {isLast && this.renderConfirmation()}
        </View>
      </Page>
    );
  }
}

/**
 * `bottom` floats over the texts, and the padding of 110 in `textContent` lets the last one scroll
 * clear of it.
 */
const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', paddingTop: G_DP(15) },
  header: {
    width: HEADER_WIDTH,
    height: HEADER_HEIGHT,
    borderRadius: G_DP(12),
    overflow: 'hidden',
    backgroundColor: '#FFF8DE',
  },
  picture: { width: HEADER_WIDTH, height: HEADER_HEIGHT, borderRadius: G_DP(8) },
  line: { width: HEADER_WIDTH, height: 1, marginTop: G_DP(16) },
  texts: { flex: 1, width: HEADER_WIDTH, marginTop: G_DP(20) },
  textContent: { gap: 20, paddingBottom: 110 },
  text: { fontSize: 18, lineHeight: 28, color: '#999999' },
  currentText: { color: '#FFA800' },
  bottom: { position: 'absolute', left: 0, right: 0, bottom: 10 + G_IOS_IPHONEX_MARGIN_BOTTOM, alignItems: 'center' },
  scrollTip: { width: 100, height: 100 },
  // A mouse would drag the picture itself.
  hand: { width: 100, height: 100, pointerEvents: 'none' },
  next: { width: G_DP(240), height: 44, marginTop: 4 },
});
