/*
 * Opens the share page for the child's listening figures: it makes a record of the report that
 * came with the page parameters and hands it, with the child's details, to the card view.
 */
import type { BabyInfo } from '@/framework/host';
import type { Sent } from '@/framework/records/Sent';
import { GrowthMapStudyReport } from '../../../records/GrowthMapStudyReport';
import { ShareCardController } from '../../../share/ShareCardController';
import { MapShareView } from './MapShareView';

interface MapShareParams {
  studyReport?: Sent<GrowthMapStudyReport>;
  userInfo?: BabyInfo;
}

/** The card of what the child has listened to for the English map. */
export class MapShareController extends ShareCardController<MapShareParams> {
  override async controllerMount({ studyReport, userInfo }: MapShareParams): Promise<void> {
    // The report arrives as plain data, while the view is typed for the record, so it is converted
    // before the card is shown.
    await this.showCard(MapShareView, {
      report: GrowthMapStudyReport.entityWithObject(studyReport),
      baby: userInfo,
    });
  }
}
