import { Entity } from '@/framework/records/Entity';

/** A track of an album or course. The host's player gets it whole, with these names. */
export class EdifyTrackModel extends Entity {
  uid = 0;
  name = '';
  coverUrl = '';
  announcerId = 0;
  announcerName = '';
  sourceId = 0;
  playCnt = 0;
  likeCnt = 0;
  duration = 0;
  size = 0;
  volume = 0;
  vendor = '';
  uidVen = '';
  link = '';
  linkFixd = '';
  repeat = 0;
  state = '';
  md5 = '';
  limitMessage = '';
  skip = { head: 0, tail: 0 };
  lyric = {
    url: '',
    type: '',
    authorName: '',
    enableRepeatRead: false,
    encrypted: false,
    enableSubtitle: false,
    updated: 0,
  };

  hasRights(): boolean {
    return this.state !== 'NO_RIGHTS';
  }
}
