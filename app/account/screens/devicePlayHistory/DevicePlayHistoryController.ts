import dayjs from 'dayjs';
import { BaseController, DJumpManager, LoadedValue } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { UIKit } from '@/widgets/UIKit';
import { AccountApi } from '../../api/AccountApi';
import type { PlayHistoryType } from '../../deviceHome/DeviceHomeState';
import type { PlayDay } from '../../playHistory/PlayDay';
import { playOnPhone } from '../../playHistory/playOnPhone';
import { AlbumPlayLogEntity } from '../../records/AlbumPlayLogEntity';
import { TrackPlayLogEntity } from '../../records/TrackPlayLogEntity';
import { DevicePlayHistoryView, type MonthSummary, type PlayHistoryState } from './DevicePlayHistoryView';

interface AlbumDay {
  date: string;
  albums?: object[] | null;
}

interface TrackDay {
  date: string;
  slices?: object[] | null;
}

interface TrackMonth {
  daily?: TrackDay[] | null;
  month?: MonthSummary | null;
}

/** Each part fails by itself, and is missing then. */
type MonthOfPlays = Pick<PlayHistoryState, 'albumDays' | 'trackDays' | 'monthData'>;

const NOTHING: MonthOfPlays = { albumDays: undefined, trackDays: undefined, monthData: undefined };

/** What the device has played, month by month. */
export class DevicePlayHistoryController extends BaseController<{ type?: PlayHistoryType }, DevicePlayHistoryView> {
  private readonly plays = new LoadedValue<MonthOfPlays, string>(this, {
    load: async (month) => {
      const [albumDays, tracks] = await Promise.all([
        this.tryToLoad(() => this.loadAlbumDays(month)),
        this.tryToLoad(() => this.loadTrackDays(month)),
      ]);
      return { albumDays, ...tracks };
    },
    show: ({ value }) => this.viewPage?.reloadData({ ...NOTHING, ...value, showLoading: !value }),
  });

  override async controllerMount({ type = 'track' }: { type?: PlayHistoryType }): Promise<void> {
    const currentMonth = dayjs().format('YYYY-MM');
    const supportContinuePlay = await DeviceUtil.isTypeOfH1();
    const page = await this.initPageView(DevicePlayHistoryView, { type, currentMonth, supportContinuePlay });
    page
      .on('onPressMonth', (month) => this.plays.load(month))
      .on('onJump', (jump) => void DJumpManager.doJump(jump, this))
      .on('onPushToDevicePlay', (...push) => void UIKit.showPushTracksToDeviceDialog(this, ...push))
      .on('onPushToPhonePlay', (...play) => playOnPhone(this, ...play));
    this.plays.load(currentMonth);
  }

  private async tryToLoad<Part>(load: () => Promise<Part>): Promise<Part | undefined> {
    try {
      return await load();
    } catch (failure) {
      Logger.info('A part of the play history is missing.', failure);
      return undefined;
    }
  }

  private async loadAlbumDays(month: string): Promise<PlayDay<AlbumPlayLogEntity>[]> {
    const { data } = await AccountApi.getAlbumPlayHistoryOfMonth(month.replace('-', ''));
    const days = (data?.datas ?? []) as AlbumDay[];
    return days.map(({ date, albums }) => ({ date, entries: AlbumPlayLogEntity.entitysWithArray(albums) }));
  }

  private async loadTrackDays(month: string) {
    const { data } = await AccountApi.getTrackPlayHistoryOfMonth(month);
    const { daily, month: monthData } = (data ?? {}) as TrackMonth;
    const trackDays: PlayDay<TrackPlayLogEntity>[] = (daily ?? []).map(({ date, slices }) => ({
      date,
      entries: TrackPlayLogEntity.entitysWithArray(slices),
    }));
    return { trackDays, monthData: (daily && monthData) ?? undefined };
  }
}
