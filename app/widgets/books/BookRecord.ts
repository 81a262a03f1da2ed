/** A corner tag, as the server sends it with books, albums and courses. */
export interface MaskEntry {
  /** "text" or "image"; nothing else is drawn. */
  type?: string;
  /** The label, or the picture's address. */
  content?: string;
  textColor?: string;
  bgColor?: string;
  /** "left-top", "left-bottom", "right-top", "right-bottom" or "center". */
  position?: string;
  imgWidth?: number;
  imgHeight?: number;
}

/** What covers and cells show of a book, a series or a classification. */
export interface BookRecord {
  uid?: number | string;
  coverUrl?: string;
  title?: string;
  /** Series and classifications have a name in place of a title. */
  name?: string;
  mask?: MaskEntry[];
  /** How many times the child has read it. */
  repeatCnt?: number | string;
  /** Per cent. */
  lastProgress?: number | string;
  tags?: string[];
  commentCnt?: number;
  score?: number;
}

export interface BookDetailRecord extends BookRecord {
  author?: string;
  publisher?: string;
  videoUrl?: string;
}

/** A card of the literacy set. */
export interface LiteracyCardRecord {
  coverUrl?: string;
  title?: string;
  subtitle?: string;
  readed?: boolean;
  readCnt?: number;
  evaluationCnt?: number;
  successCnt?: number;
  /** How well the child knows it, in per cent. */
  maturityDegree?: number;
}
