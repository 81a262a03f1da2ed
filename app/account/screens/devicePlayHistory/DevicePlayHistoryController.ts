/*
 * Loads what was played in a month, once as albums and once as tracks, and feeds both to one view.
 * Each kind has its own LoadedValue, whose load fetches a month and whose show passes value and
 * status to the view. Choosing a month starts both, as does opening the page with the current
 * month. The view's other events go on to jumps, to the dialog for the device or to playing on the
 * phone.
 */
import dayjs from 'dayjs';
import { BaseController, DJumpManager, LoadedValue } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { deviceTime } from '@/framework/utils/zones';
import { UIKit } from '@/widgets/UIKit';
import { AccountApi } from '../../api/AccountApi';
import type { PlayHistoryType } from '../../deviceHome/DeviceHomeState';
import type { PlayDay } from '../../playHistory/PlayDay';
import { playOnPhone } from '../../playHistory/playOnPhone';
import { AlbumPlayLogEntity } from '../../records/AlbumPlayLogEntity';
import { TrackPlayLogEntity } from '../../records/TrackPlayLogEntity';
import { DevicePlayHistoryView, type MonthSummary } from './DevicePlayHistoryView';

/**
 * The fields may be absent or null in an answer, so they are checked before use.
 */
interface AlbumDay {
  date?: string | null;
  albums?: object[] | null;
}

interface TrackDay {
  date?: string | null;
  slices?: object[] | null;
}

interface TrackMonth {
  daily?: TrackDay[] | null;
  month?: MonthSummary | null;
}

/**
 * Days and month figures come in one answer and so are loaded as one value.
 */
interface PlayedTracks {
  days: PlayDay<TrackPlayLogEntity>[];
  monthData?: MonthSummary;
}

/** Without its date a day can't be named, nor opened. */
const dayOf = <Entry>(date: string | null | undefined, entries: Entry[]): PlayDay<Entry>[] =>
  date ? [{ date, entries }] : [];

/** What the device has played, month by month. */
export class DevicePlayHistoryController extends BaseController<{ type?: PlayHistoryType }, DevicePlayHistoryView> {
  private readonly albums = new LoadedValue<PlayDay<AlbumPlayLogEntity>[], string>(this, {
    load: (month) => this.loadAlbumDays(month),
    show: (album) => this.viewPage?.reloadData({ album }),
  });
  private readonly tracks = new LoadedValue<PlayedTracks, string>(this, {
    load: (month) => this.loadTrackDays(month),
    // The view keeps the days and the month's figures apart. As long as there is no value both are
    // undefined, which also takes away the figures of an earlier month.
    show: ({ value: { days, monthData } = {}, status }) =>
      this.viewPage?.reloadData({ track: { value: days, status }, monthData }),
  });

  override async controllerMount({ type = 'track' }: { type?: PlayHistoryType }): Promise<void> {
    // The current month goes by the device's time, as do the months in the strip, so that one of
    // them is marked from the start.
    const currentMonth = dayjs(deviceTime()).format('YYYY-MM');
    const supportContinuePlay = await DeviceUtil.isTypeOfH1();
    const page = await this.initPageView(DevicePlayHistoryView, { type, currentMonth, supportContinuePlay });
    page
      .on('onPressMonth', (month) => this.load(month))
      .on('onJump', (jump) => void DJumpManager.doJump(jump, this))
      .on('onPushToDevicePlay', (...push) => void UIKit.showPushTracksToDeviceDialog(this, ...push))
      .on('onPushToPhonePlay', (...play) => playOnPhone(this, ...play));
    // Comes after the view is made and its events are bound: show drops what it gets while there
    // is no view.
    this.load(currentMonth);
  }

  private load(month: string): void {
    // Both kinds are fetched whichever is on show, so switching between them needs no request.
    this.albums.load(month);
    this.tracks.load(month);
  }

  private async loadAlbumDays(month: string): Promise<PlayDay<AlbumPlayLogEntity>[]> {
    // This request wants the month without its dash, "2026-04" as "202604"; the one for tracks
    // takes it as it is.
    const { data } = await AccountApi.getAlbumPlayHistoryOfMonth(month.replace('-', ''));
    const days = (data?.datas ?? []) as AlbumDay[];
    // A day without a date gives an empty list here and so vanishes from the result.
    return days.flatMap(({ date, albums }) => dayOf(date, AlbumPlayLogEntity.entitysWithArray(albums)));
  }

  private async loadTrackDays(month: string): Promise<PlayedTracks> {
    const { data } = await AccountApi.getTrackPlayHistoryOfMonth(month);
    const { daily, month: monthData } = (data ?? {}) as TrackMonth;
    const days = (daily ?? []).flatMap(({ date, slices }) => dayOf(date, TrackPlayLogEntity.entitysWithArray(slices)));
    // The figures count only if the answer has a list of days. An empty list is enough to keep
    // them, while a null list or null figures end as undefined.
    return { days, monthData: (daily && monthData) ?? undefined };
  }
}
