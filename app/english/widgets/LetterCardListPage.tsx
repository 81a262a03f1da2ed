/*
 * Shows the cards of one tab in a paged list, below a header with a banner, statistics, both or
 * neither. Paging, reloading and the rest of the tab's props go straight on to the list. Only the
 * loading status is changed on the way, so that the loading picture can be drawn here, in place of
 * the empty view. A pressed card is reported together with its record.
 */
import { type Ref, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import type { LineAd } from '@/domain/shared/ApiUtils';
import { Button } from '@/widgets/basic/Button';
import { Empty } from '@/widgets/basic/Empty';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { SizeImage } from '@/widgets/common/SizeImage';
import { LargeListView } from '@/widgets/lists/LargeListView';
import { LoadingPicture } from '@/widgets/lists/LoadingView';
import { HLargeListHoc } from '@/widgets/tabs/HLargeListHoc';
import type { TabListProps } from '@/widgets/tabs/PagedTabView';
import type { StatisticalEntity } from '../records/StatisticalEntity';
import type { StudyItem } from '../records/StudyItem';
import type { CardStyle } from './CardStyle';
import { cardRowHeight, LetterCardCell } from './LetterCardCell';
import { StatisticalView } from './StatisticalView';

export interface PictureSize {
  width: number;
  height: number;
}

interface LetterCardListPageProps extends TabListProps<StudyItem> {
  /**
   * Reaches the list inside the wrapper, for a parent that steers it. The cast where it is handed
   * on only quiets the types.
   */
  ref?: Ref<LargeListView<StudyItem>>;
  cardStyle: CardStyle;
  onPressCard: (item: StudyItem) => void;
  /** Stands over the cards. */
  bannerData?: LineAd;
  /**
   * Gets the same record that the banner is drawn from.
   */
  onPressBanner?: (ad: LineAd) => void;
  /** The size that the banner is drawn at, once it is known. */
  adOnload?: (size: PictureSize) => void;
  /** How the child has studied these cards. */
  studyData?: StatisticalEntity;
}

/**
 * Wrapped once, outside the component. A wrapper made while drawing would be a new type each time,
 * and React would mount the whole list afresh and lose its scroll position.
 */
const PageList = HLargeListHoc(LargeListView<StudyItem>);
/**
 * Shared by the banner, its picture and the statistics, so that their edges line up.
 */
const WIDTH = G_PD_WIDTH(345);

/** The cards of a tab, under its banner or its statistics. */
export function LetterCardListPage(props: LetterCardListPageProps) {
  const { ref, cardStyle, onPressCard, bannerData, onPressBanner, adOnload, studyData, ...list } = props;
  // The address is also the key of the banner's button, so another address mounts a new button and
  // picture and does not reuse the old ones.
  const { coverUrl = '' } = bannerData ?? {};
  const { paged } = list;
  // Read from the real status, before `shown` covers it up: the list is told `ready`, and
  // `renderEmpty` needs this to tell loading from a list without cards. Use `paged`, not `shown`,
  // to ask whether the tab still loads. The copy is memoised, so the list gets the same object
  // until `paged` changes.
  const isLoading = paged.status === 'loading';
  // The list itself would show that it loads in the middle of the page, which the header pushes out of sight.
  const shown = useMemo((): typeof paged => (isLoading ? { ...paged, status: 'ready' } : paged), [paged, isLoading]);
  // The banner stands above the statistics if both are there. The size is passed on only when the
  // picture reports one, so `adOnload` may not be called at all.
  const drawHeader = () => (
    <>
      {bannerData && (
        <Button
          key={coverUrl}
          accessibilityLabel="活动"
          pressInOpacity={1}
          style={styles.banner}
          onPress={() => onPressBanner?.(bannerData)}
        >
          <SizeImage
            source={G_URI_IMAGE(coverUrl)}
            limitWidth={WIDTH}
            onLoad={(_isKnown, size) => size && adOnload?.(size)}
          />
        </Button>
      )}
      {studyData && (
        <StatisticalView
          title={studyData.title}
          detail={studyData.rankingText}
          data={studyData.getStudyData()}
          image={G_URI_IMAGE(studyData.rewardPicUrl)}
          style={styles.statistic}
        />
      )}
    </>
  );
  // The height told to the list and the height of the drawn row both come from `cardRowHeight`,
  // with the same record and row. Change them together, or the rows no longer fit the places the
  // list keeps for them.
  return (
    <PageList
      ref={ref as Ref<never>}
      {...list}
      paged={shown}
      renderHeader={drawHeader}
      heightForIndexPath={({ rowData, row }) => cardRowHeight(rowData, row)}
      renderIndexPath={({ rowData, row }) => (
        <LetterCardCell index={row} type={cardStyle} entity={rowData} onPress={() => onPressCard(rowData)} />
      )}
      renderEmpty={() =>
        isLoading ? (
          <LoadingPicture style={styles.loading} />
        ) : (
          <Empty
            picture="letter_nodata.png"
            pictureStyle={styles.nothing}
            style={[styles.empty, studyData && styles.emptyBelow]}
          />
        )
      }
      renderErrorMaksView={() => (
        <GroupNetErrorView
          imageStyle={styles.failedPicture}
          textStyle={styles.failedText}
          buttonStyle={styles.reload}
          onReloadPress={list.onPressReload}
        />
      )}
    />
  );
}

/**
 * `emptyBelow` follows `empty` and replaces its top padding, so the picture starts 20 below the
 * statistics, but 90 down without them.
 */
const styles = StyleSheet.create({
  banner: { alignSelf: 'center', width: WIDTH, marginTop: 15, borderRadius: 14, overflow: 'hidden' },
  statistic: { alignSelf: 'center', width: WIDTH, marginTop: G_PD_WIDTH(20) },
  loading: { height: 200 },
  nothing: { width: G_PD_WIDTH(256), height: G_PD_WIDTH(159) },
  empty: { justifyContent: 'flex-start', paddingTop: 90 },
  emptyBelow: { paddingTop: 20 },
  // Much of the page belongs to the header.
  failedPicture: { marginTop: 30 },
  failedText: { marginTop: 10 },
  reload: { marginTop: 24 },
});
