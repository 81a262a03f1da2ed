import dayjs from 'dayjs';
import isoWeek from 'dayjs/plugin/isoWeek';
import type { Album } from '@/domain/albums/AlbumEntity';
import type { JumpRecord } from '@/framework/host';
import { Entity } from '@/framework/records/Entity';
import { parseDate } from '@/framework/utils/dates';
import { deviceTime } from '@/framework/utils/zones';

dayjs.extend(isoWeek);

export interface LatestAlbum extends Album {
  created?: number | string;
}

/** A card that leads to albums of one type. */
export class AlbumTypeCard extends Entity {
  name = '';
  info = '';
  rangeTag = '';
  image = '';
  jump: JumpRecord | undefined = undefined;
}

export interface WeekSection {
  title: string;
  data: LatestAlbum[];
  /** Its place in the list. */
  sIndex: number;
}

const weekOf = ({ created }: LatestAlbum) => dayjs(parseDate(created)).startOf('isoWeek');

/** Albums stand together with those of the same week; one without a date stands with the one before it. */
export function groupByWeek(albums: readonly LatestAlbum[], now = deviceTime()): WeekSection[] {
  const sections: WeekSection[] = [];
  let openWeek: dayjs.Dayjs | undefined;
  for (const album of albums) {
    const week = weekOf(album);
    const isNewWeek = week.isValid() && !openWeek?.isSame(week);
    if (isNewWeek || sections.length === 0) {
      const isThisWeek = !openWeek && week.isSame(dayjs(now).startOf('isoWeek'));
      const dated = isNewWeek ? `${dayjs(parseDate(album.created)).year()}年 ${week.isoWeek()}周` : '';
      sections.push({ title: isThisWeek ? '本周更新' : dated, data: [], sIndex: sections.length });
    }
    if (isNewWeek) openWeek = week;
    sections.at(-1)!.data.push(album);
  }
  return sections;
}
