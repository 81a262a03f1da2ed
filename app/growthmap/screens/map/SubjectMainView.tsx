/*
 * Shows the growth map as a list of segments under a fixed header, with a loading cover or an
 * error page while there is no map. The controller passes in each loaded state through
 * refreshAllView and scrolls through scrollToPositionY; presses go back as events. The segments
 * are worked out from the contents once and kept in the state, and invisible marks on the first
 * one give the guides something to point at.
 */
import { createRef, type ReactNode } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { BasePageView, type Loaded } from '@/framework';
import type { BabyInfo } from '@/framework/host';
import { Empty } from '@/widgets/basic/Empty';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { ImageView } from '@/widgets/basic/ImageView';
import { GuideTargets } from '@/widgets/flows/GuideTargets';
import { LoadingCover } from '@/widgets/lists/LoadingView';
import type { GrowthMapData } from '../../records/GrowthMapData';
import { MapHeader } from '../../widgets/MapHeader';
import { PAGE_TOP } from '../../widgets/pageTop';
import { findTops, type MapPosition, type MapSegment, sliceArr } from './mapSegments';
import { SegmentView } from './SegmentView';

/** The map, and the child who is on the way. */
export interface ChildOnMap {
  map: GrowthMapData;
  baby: BabyInfo;
}

interface SubjectMainEvents {
  onClosePress: [];
  onItemPress: [position: MapPosition];
  doStartOral: [position: MapPosition];
  onReloadPress: [];
  doShare: [];
}

/**
 * The segments always belong to the contents of the loaded value beside them, so both are set in
 * the same update.
 */
interface SubjectMainState {
  loaded: Loaded<ChildOnMap>;
  segments: MapSegment[];
}

/**
 * Used for the page and as the header's ground, so the two have the same colour.
 */
const MEADOW = '#C9EFA6';
const INK = '#4C5B2A';

/** What the guides point at, on the first segment: its first stage, a level, and the level that the child practises. */
const GUIDE_SPOTS = {
  stage: { left: 90, top: 115, width: 140, height: 120 },
  level: { left: 65, top: 330, width: 90, height: 90 },
  practice: { left: 195, top: 532, width: 90, height: 90 },
};

export class SubjectMainView extends BasePageView<object, SubjectMainEvents, SubjectMainState> {
  override hasIPhoneXBottom = true;
  override state: SubjectMainState = { loaded: { status: 'loading' }, segments: [] };

  /**
   * Filled by the marks on the first segment and read by the controller when it shows a guide.
   */
  readonly targets = new GuideTargets();
  private readonly list = createRef<FlatList<MapSegment>>();

  refreshAllView(loaded: Loaded<ChildOnMap>): void {
    const { contents } = loaded.value?.map ?? {};
    // The function form compares with the state that is really the latest, even when several
    // updates are waiting. Equal contents are recognised by reference; a new array has the map cut
    // again.
    this.setState(({ loaded: before, segments }) => ({
      loaded,
      // The segments stay the same as long as only the child moves.
      segments: contents === before.value?.map.contents ? segments : sliceArr(contents ?? []),
    }));
  }

  scrollToPositionY(offset: number, animated: boolean): void {
    // Until a map has been drawn there is no list, and the call does nothing.
    this.list.current?.scrollToOffset({ offset, animated });
  }

  /**
   * When just the child moves, the segments stay the same array, and the list would see no reason
   * to draw again. The loaded value in extraData gives it one, so the bubble moves.
   */
  private renderMap({ map, baby }: ChildOnMap): ReactNode {
    const { segments } = this.state;
    // With known tops and heights the list can jump to a segment that it has not drawn yet. The
    // padding above the path counts too, so PAGE_TOP is added to every offset; a changed padding
    // must change both.
    const tops = findTops(segments);
    // The guide marks are drawn on the first segment alone, as their places are fixed there. They
    // let touches through, and collapsable={false} keeps Android from removing these empty views,
    // which would leave nothing to point at.
    return (
      <FlatList
        ref={this.list}
        data={segments}
        extraData={this.state.loaded}
        keyExtractor={(_, index) => String(index)}
        getItemLayout={(_, index) => ({ index, offset: PAGE_TOP + tops[index]!, length: segments[index]?.height ?? 0 })}
        renderItem={({ item, index }) => (
          <SegmentView
            segment={item}
            map={map}
            baby={baby}
            onItemPress={(position) => this.emit('onItemPress', position)}
            onOralPress={(position) => this.emit('doStartOral', position)}
          >
            {index === 0 &&
              Object.entries(GUIDE_SPOTS).map(([name, spot]) => (
                <View
                  key={name}
                  ref={this.targets.mark(name)}
                  collapsable={false}
                  pointerEvents="none"
                  style={[styles.spot, spot]}
                />
              ))}
          </SegmentView>
        )}
        // One segment is higher than most screens.
        initialNumToRender={2}
        windowSize={5}
        bounces={false}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
        ListEmptyComponent={<Empty textStyle={styles.text} />}
        contentContainerStyle={styles.path}
        style={styles.list}
      />
    );
  }

  private renderContent(): ReactNode {
    const { value, status } = this.state.loaded;
    // A value comes before the status, so a map that is already there stays visible while it is
    // read again or if that fails. The cover and the error page are for a screen with nothing to
    // show.
    if (value) return this.renderMap(value);
    if (status === 'loading') return <LoadingCover />;
    return (
      <GroupNetErrorView
        style={styles.failure}
        textStyle={styles.text}
        onReloadPress={() => this.emit('onReloadPress')}
      />
    );
  }

  override renderChildren(): ReactNode {
    const { value } = this.state.loaded;
    // The header and the report button come after the content and so lie over the path. Boolean()
    // matters for a duration of 0: the bare number would be rendered outside a Text, which React
    // Native doesn't allow.
    return (
      <View style={styles.page}>
        <ImageView
          source={G_IMAGE('subjct_english_main_bg.png')}
          resizeMode="stretch"
          style={StyleSheet.absoluteFill}
        />
        {this.renderContent()}
        <MapHeader
          baby={value?.baby}
          title={value?.map.title || '英语成长地图'}
          color={INK}
          closePicture="subject_main_close.png"
          ground={MEADOW}
          onClosePress={() => this.emit('onClosePress')}
        />
        {Boolean(value?.map.studyReport?.duration) && (
          <ImageView
            accessibilityLabel="学习报告"
            source={G_IMAGE('subject_map_study_report.png')}
            style={styles.report}
            onPress={() => this.emit('doShare')}
          />
        )}
      </View>
    );
  }
}

/**
 * The space for the header is padding inside the list, not a margin around it, so the path can
 * scroll up beneath the header.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: MEADOW },
  list: { flex: 1 },
  path: { flexGrow: 1, paddingTop: PAGE_TOP },
  spot: { position: 'absolute' },
  text: { color: INK },
  failure: { paddingTop: PAGE_TOP },
  report: { position: 'absolute', top: PAGE_TOP + 55, left: 10, width: 52, height: 52 },
});
