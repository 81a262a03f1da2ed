/*
 * Draws each album of a day as a row with its time, and passes jumps and pushes on as events of
 * the page. Whether the device can continue playing only changes the title of the push button, and
 * a missing value counts as no.
 */
import type { ReactNode } from 'react';
import { AlbumLogRow } from '../../playHistory/AlbumLogRow';
import { PlayDayView } from '../../playHistory/PlayDayView';
import { pushTitleOf } from '../../playHistory/pushTitle';
import type { AlbumPlayLogEntity } from '../../records/AlbumPlayLogEntity';

export class DevicePlayAlbumHistoryView extends PlayDayView<AlbumPlayLogEntity> {
  protected override renderEntry(album: AlbumPlayLogEntity): ReactNode {
    return (
      <AlbumLogRow
        showTime
        album={album}
        pushTitle={pushTitleOf(this.props.args.supportContinuePlay ?? false)}
        onJump={(jump) => this.emit('onJump', jump)}
        onPush={(...push) => this.emit('onPushToDevicePlay', ...push)}
      />
    );
  }
}
