/*
 * Draws each track of a day as a row with its time, and passes playing on the phone and pushing to
 * the device on as separate events. A missing supportContinuePlay counts as false when the push
 * title is chosen.
 */
import type { ReactNode } from 'react';
import { PlayDayView } from '../../playHistory/PlayDayView';
import { pushTitleOf } from '../../playHistory/pushTitle';
import { TrackLogRow } from '../../playHistory/TrackLogRow';
import type { TrackPlayLogEntity } from '../../records/TrackPlayLogEntity';

export class DevicePlayTrackHistoryView extends PlayDayView<TrackPlayLogEntity> {
  protected override renderEntry(track: TrackPlayLogEntity): ReactNode {
    return (
      <TrackLogRow
        showTime
        track={track}
        pushTitle={pushTitleOf(this.props.args.supportContinuePlay ?? false)}
        onPlay={(...play) => this.emit('onPushToPhonePlay', ...play)}
        onPush={(...push) => this.emit('onPushToDevicePlay', ...push)}
      />
    );
  }
}
