import { albums } from './samples/albums.ts';
import { banners, films, heads, panels, sources } from './samples/banners.ts';
import { books, memoryCourses, textbooks } from './samples/books.ts';
import { gifts, medals, nfcCards } from './samples/gifts.ts';
import { ages, groupHeads, groups } from './samples/groups.ts';
import { places, unvisitedPlaces } from './samples/growth.ts';
import { people } from './samples/people.ts';
import { photos, posters } from './samples/posters.ts';
import type { Samples } from './samples/Sample.ts';
import { appPages, dials, screens } from './samples/screens.ts';
import { signs } from './samples/signs.ts';
import { titles } from './samples/titles.ts';
import { letters, readAloud, words } from './samples/words.ts';

/** The pictures that the simulated server sends: by their kind, and by the name of what they show. */
export const samples: Record<string, Samples> = {
  album: albums,
  book: books,
  textbook: textbooks,
  memory: memoryCourses,
  word: words,
  'read-aloud': readAloud,
  letter: letters,
  sign: signs,
  person: people,
  banner: banners,
  head: heads,
  panel: panels,
  source: sources,
  film: films,
  app: appPages,
  group: groups,
  'group-head': groupHeads,
  age: ages,
  title: titles,
  gift: gifts,
  medal: medals,
  card: nfcCards,
  screen: screens,
  dial: dials,
  poster: posters,
  photo: photos,
  place: places,
  unvisited: unvisitedPlaces,
};
