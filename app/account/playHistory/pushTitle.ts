/** Some devices go on where the track was left. */
export const pushTitleOf = (supportContinuePlay: boolean): string => (supportContinuePlay ? '续播' : '推送');
