/*
 * Shows the journey: the sky behind, the floating group, the book that flies on, and the header.
 * The flight counter in the state drives them together: raising it moves the sky, sends off the
 * book and mounts the next group. Which group that is follows from start, the place and flight
 * count at which the map arrived. The controller feeds the page through refreshData and
 * showGuideView and hears of presses through events.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, type Loaded } from '@/framework';
import type { BabyInfo } from '@/framework/host';
import { ClockShine } from '@/widgets/basic/ClockShine';
import { Empty } from '@/widgets/basic/Empty';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { ImageView } from '@/widgets/basic/ImageView';
import { LoadingCover } from '@/widgets/lists/LoadingView';
import { MapHeader } from '../../widgets/MapHeader';
import { PassingHint } from '../../widgets/PassingHint';
import { HEAD_HEIGHT, PAGE_TOP } from '../../widgets/pageTop';
import { BackgroundAnimationView } from './BackgroundAnimationView';
import { FloatAnimationView } from './FloatAnimationView';
import { FloatGroupAnimationView } from './FloatGroupAnimationView';
import type { FloatingContent, PictureBookMap } from './pictureBookGroups';

export interface ChildOnJourney {
  map: PictureBookMap;
  baby: BabyInfo;
}

interface PictureBookEvents {
  onClosePress: [];
  onFloatItemViewPress: [item: FloatingContent];
  onReloadPress: [];
}

interface PictureBookState {
  /**
   * Its value decides between map, cover and error; its status matters while there is no value.
   */
  loaded: Loaded<ChildOnJourney>;
  /** How often the child has flown on: sky, book and groups follow from it. */
  flight: number;
  /** Where the child was when the map came. From there it flies on, wherever it has been on other pages meanwhile. */
  start?: { group: number; flight: number };
  isGuided: boolean;
}

/** The next group comes when the book has landed. */
const ARRIVAL_MS = 4800;
const HINT_MS = 4000;

export class SubjectPictureBookView extends BasePageView<object, PictureBookEvents, PictureBookState> {
  override hasIPhoneXBottom = true;
  override state: PictureBookState = { loaded: { status: 'loading' }, flight: 0, isGuided: false };

  /**
   * A refresh keeps an existing start, even if the server now names another group. Otherwise a
   * child that has flown on would be moved, or its flights counted twice. Losing the value drops
   * start, so the next map sets it afresh.
   */
  refreshData(loaded: Loaded<ChildOnJourney>): void {
    const group = loaded.value?.map.groupPosition;
    this.setState(({ start, flight }) => ({
      loaded,
      start: group === undefined ? undefined : (start ?? { group, flight }),
    }));
  }

  /**
   * May be called before the map is there: the wish stays in the state, and the hint is mounted
   * once there are groups.
   */
  showGuideView(): void {
    this.setState({ isGuided: true });
  }

  private readonly hideGuide = (): void => this.setState({ isGuided: false });

  /**
   * Counts from the latest state rather than from the last render, so no flight is lost when
   * updates are batched.
   */
  private readonly refreshAnimation = (): void => this.setState(({ flight }) => ({ flight: flight + 1 }));

  private renderGroup({ groups }: PictureBookMap): ReactNode {
    const { flight, start = { group: 0, flight } } = this.state;
    // Flights since the map arrived. With three groups, a start at group 2 and two flights since,
    // (2 + 2) % 3 gives group 1; the journey goes round without end.
    const flownOn = flight - start.flight;
    // Has to come before the remainder below, which is NaN for zero groups and would find no
    // items.
    if (groups.length === 0) return <Empty textStyle={styles.text} style={styles.empty} />;
    // The key gives every flight a fresh component. The old group vanishes at once, and the new
    // one starts its own waiting time and press lock; without the key, the next group would appear
    // before the book had landed.
    return (
      <FloatGroupAnimationView
        key={flight}
        items={groups[(start.group + flownOn) % groups.length]!}
        arrivesAfter={flownOn === 0 ? 0 : ARRIVAL_MS}
        onPress={(item) => this.emit('onFloatItemViewPress', item)}
      />
    );
  }

  private renderContent(): ReactNode {
    const { value, status } = this.state.loaded;
    // A map that is there stays on screen whatever the status, so a reload doesn't cover it.
    if (value) return this.renderGroup(value.map);
    if (status === 'loading') return <LoadingCover />;
    return <GroupNetErrorView textStyle={styles.text} onReloadPress={() => this.emit('onReloadPress')} />;
  }

  override renderChildren(): ReactNode {
    const { loaded, flight, isGuided } = this.state;
    // Without groups there is nowhere to fly, so both the book and the hint stay away.
    const hasGroups = Boolean(loaded.value?.map.groups.length);
    // Later children lie above earlier ones. The book's strip spans the full width over the items,
    // and box-none lets touches beside the book through to them.
    return (
      <View style={styles.page}>
        <BackgroundAnimationView flight={flight} />
        <ClockShine />
        <View style={styles.area}>
          {this.renderContent()}
          {hasGroups && (
            <View pointerEvents="box-none" style={styles.switch}>
              <FloatAnimationView label="换一组" flight={flight} onFloatPress={this.refreshAnimation}>
                <ImageView source={G_IMAGE('subject_pic_book_switch.png')} style={styles.book} />
              </FloatAnimationView>
            </View>
          )}
        </View>
        <MapHeader
          baby={loaded.value?.baby}
          title={loaded.value?.map.title ?? ''}
          color="#FFFFFF"
          closePicture="subject_pic_book_close.png"
          onClosePress={() => this.emit('onClosePress')}
        />
        {isGuided && hasGroups && (
          <PassingHint milliseconds={HINT_MS} style={styles.hint} onEnd={this.hideGuide}>
            <ImageView source={G_IMAGE('icon_picture_book_guide_1.png')} style={styles.hintPicture} />
          </PassingHint>
        )}
      </View>
    );
  }
}

/**
 * Some sizes depend on each other. The book's strip begins 10 + 10 points above the foot and the
 * book is 110 high, so a hint at 120 just overlaps its upper edge; move them together.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#030034' },
  area: { flex: 1, marginTop: PAGE_TOP + HEAD_HEIGHT, marginBottom: 10 + G_IOS_IPHONEX_MARGIN_BOTTOM },
  switch: { position: 'absolute', bottom: 10, left: 0, right: 0, alignItems: 'center' },
  book: { width: 130, height: 110 },
  text: { color: '#fff' },
  empty: { flexGrow: 0, height: '80%' },
  hint: { position: 'absolute', bottom: 120 + G_IOS_IPHONEX_MARGIN_BOTTOM, left: 0, right: 0, alignItems: 'center' },
  hintPicture: { width: 216, height: 52 },
});
