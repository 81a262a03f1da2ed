import { samplePicture } from '../../media/sampleMedia';
import type { World } from '../../world/World';
import { coursesOnOffer } from './catalogue';

/** What a home card tells of the courses that can be joined. */
export const describeOffers = ({ isEmpty }: World) =>
  (isEmpty ? [] : coursesOnOffer).map(({ uid, name, organization, tags, picture, price }) => ({
    uid,
    name,
    organization,
    tags: tags.slice(0, 2),
    coverUrl: samplePicture('group', picture),
    mask:
      price > 0
        ? [{ type: 'text', content: `${price}张券`, textColor: '#fff', bgColor: '#FF7040', position: 'right-top' }]
        : [],
  }));

/** Some courses have an advertisement. */
export const GROUP_AD_PLACE = 'groupCourse';
export const GROUP_AD = {
  coverUrl: samplePicture('banner', '带上朋友一起学'),
  jump: {
    code: 'AppActiveH5Home',
    params: { title: '带上朋友一起学', linkUrl: 'https://m.velko.example/fh5/friends' },
  },
};
