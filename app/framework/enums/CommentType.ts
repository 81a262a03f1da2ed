/** What a comment or a rating belongs to, as the server names it. */
export const CommentType = {
  album: 'album',
  personlisten: 'personlisten',
  cloudalbum: 'cloudalbum',
  recordstory: 'recordstory',
  book: 'book',
  booklist: 'booklist',
  booklistgroup: 'booklistgroup',
  edify: 'edify',
  edifyplan: 'edifyplan',
  dailylisten: 'dailylisten',
  albumcombine: 'officiallisten',
} as const;
export type CommentType = (typeof CommentType)[keyof typeof CommentType];
