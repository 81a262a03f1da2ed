/** What a card is about, and whether it tells how that was studied. */
export enum CardStyle {
  CardStyleWordToday,
  CardStyleWord,
  CardStyleLetter,
  CardStylePhoneme,
}
