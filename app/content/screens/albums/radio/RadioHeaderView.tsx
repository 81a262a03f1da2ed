/*
 * Shows the radios of a category in a carousel, with the name, the buttons and the track count of
 * the one in front. It holds no position itself: the carousel reports where it came to rest, and
 * the parent sends that back as front. The measures come from radioPlaces, and the whole height is
 * exported so that the list around it can use the same number.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RadioEntity } from '@/domain/albums/RadioEntity';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Carousel, type CarouselHandle } from '@/widgets/common/Carousel';
import { BUTTON_WIDTH, BUTTONS_HEIGHT, BUTTONS_TOP, CAROUSEL_SIDE, CAROUSEL_TOP, PAGE_TOP } from './radioPlaces';

interface RadioHeaderViewProps {
  radioEntitys: RadioEntity[];
  /**
   * Where the carousel starts. The texts and buttons go by front instead.
   */
  radioPosition: number;
  /** The radio in front. */
  front: number;
  canBindNfc: boolean;
  onCarouselChange: (position: number) => void;
  onPressPlayTracks: () => void;
  onPressPushToDevice: () => void;
  onPressBindNfc: (radio: RadioEntity) => void;
}

const LONGEST_NAME = 15;

/**
 * A name of 15 characters stays whole, while one of 16 is cut to its first 14 and three dots.
 */
const shorten = (name: string): string => (name.length > LONGEST_NAME ? `${name.slice(0, 14)}...` : name);

/** The radios side by side, and what can be done with the one in front. */
export function RadioHeaderView(props: RadioHeaderViewProps) {
  const { radioEntitys, front, canBindNfc, onPressBindNfc } = props;
  const carousel = useRef<CarouselHandle>(null);
  const radio = radioEntitys[front];
  // Leaves without drawing when no radio is at front. The ref above must stay before this line,
  // since hooks have to run in the same order at every drawing.
  if (!radio) return null;

  // Pressing the cover in front plays its tracks, and pressing one at the side scrolls to it,
  // after which onRest reports the new position. An item is 20 wider than the cover because the
  // slide has a margin of 10 on both sides. The NFC button says whether a card is bound, but a
  // press is passed on in either case.
  return (
    <View style={styles.header}>
      <Carousel
        ref={carousel}
        data={radioEntitys}
        sliderWidth={G_WIN_WIDTH}
        itemWidth={CAROUSEL_SIDE + 20}
        itemHeight={CAROUSEL_SIDE}
        startIndex={props.radioPosition}
        inactiveSlideScale={0.85}
        onRest={props.onCarouselChange}
        renderItem={({ item, index }) => (
          <Button
            accessibilityLabel={index === front ? `播放${item.name}` : item.name}
            style={styles.slide}
            onPress={() => (index === front ? props.onPressPlayTracks() : carousel.current?.scrollTo(index))}
          >
            <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(item.coverUrl)} style={styles.cover} />
            <ImageView source={G_IMAGE('play_black.png')} style={styles.playMark} />
            {index !== front && <View style={styles.dim} />}
          </Button>
        )}
      />
      <Text noFit numberOfLines={1} style={styles.name}>
        {shorten(radio.name)}
      </Text>
      <View style={styles.buttons}>
        {canBindNfc && (
          <NButton
            text={radio.nfcId ? '已绑定NFC' : '绑定NFC'}
            isBordered={Boolean(radio.nfcId)}
            style={styles.button}
            textStyle={styles.buttonText}
            onPress={() => onPressBindNfc(radio)}
          />
        )}
        <NButton
          text="推送设备"
          style={styles.button}
          textStyle={styles.buttonText}
          onPress={props.onPressPushToDevice}
        />
      </View>
      <Text style={styles.title}>{`音频列表(${radio.trackCnt}首)`}</Text>
    </View>
  );
}

/**
 * Room below the buttons for the line with the track count, which is pinned to the bottom of the
 * header.
 */
const TITLE_HEIGHT = 44;
/**
 * The way down to the buttons is made of the top padding, the carousel and the name, which add up
 * to BUTTONS_TOP - PAGE_TOP. The buttons and the title line follow. The category page uses this as
 * the list's top padding, so a new part in the header must be counted here.
 */
export const RADIO_HEADER_HEIGHT = BUTTONS_TOP - PAGE_TOP + BUTTONS_HEIGHT + TITLE_HEIGHT;

/**
 * The name takes whatever height is left between the carousel and the buttons, so moving either in
 * radioPlaces resizes it. A button is 12 narrower than BUTTON_WIDTH, and its margins of 6 on both
 * sides make that up again. The dim layer is drawn last in a slide and so darkens the play mark as
 * well.
 */
const styles = StyleSheet.create({
  header: { height: RADIO_HEADER_HEIGHT, paddingTop: CAROUSEL_TOP - PAGE_TOP },
  slide: {
    width: CAROUSEL_SIDE,
    height: CAROUSEL_SIDE,
    marginHorizontal: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  cover: { ...StyleSheet.absoluteFill, borderRadius: ViewProps.CORNER, overflow: 'hidden' },
  playMark: { width: CAROUSEL_SIDE / 3, height: CAROUSEL_SIDE / 3 },
  dim: { ...StyleSheet.absoluteFill, borderRadius: ViewProps.CORNER, backgroundColor: 'rgba(0,0,0,0.2)' },
  name: {
    ...ViewProps.TEXT_HEADING,
    height: BUTTONS_TOP - CAROUSEL_TOP - CAROUSEL_SIDE,
    paddingTop: 3,
    textAlign: 'center',
  },
  buttons: { height: BUTTONS_HEIGHT, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  button: { width: BUTTON_WIDTH - 12, height: 38, marginHorizontal: 6 },
  buttonText: { fontSize: 15 },
  title: { ...ViewProps.TEXT_TITLE, position: 'absolute', bottom: 8, left: ViewProps.SPACE },
});
