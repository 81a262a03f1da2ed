import { getBaiduErrorMSG, getGroupTransferErrorMsg } from './baiduErrors';
import { isSupportBaidu, isSupportBaiduAudio } from './baiduFiles';
import { getBaiduPwd, getBaiduPwdFromClips } from './baiduShares';
import { getHexAlphaColorWithColor } from './colors';
import { formatAge, formatDateString, formatMinSec, parseDate } from './dates';
import { getFileName, getLinkFromText, getPathFromWebUrl } from './links';
import { formatChatMomentDate, formatMomentDate, formatMomentDates } from './moments';
import { formatQueryString, parseQueryString } from './queryString';
import { getJSON, isEmptyObject, optionsMerge } from './records';
import { isContainSpecialCharacters, removeSpace, setClipboardContent, stripAllSymbol, stripWord } from './texts';
import { compareVersion } from './versions';
import { formatWeek, formatWeekday, getDayWithRange, getMonthCalendar } from './weekdays';

/** Text, date, version and link functions of the whole app. */
export const Utils = {
  formatQueryString,
  parseQueryString,

  parseDate,
  formatDateString,
  formatMinSec,
  formatAge,
  formatMomentDate,
  formatMomentDates,
  formatChatMomentDate,
  formatWeekday,
  formatWeek,
  getDayWithRange,
  getMonthCalendar,

  compareVersion,

  isEmptyObject,
  getJSON,
  optionsMerge,

  removeSpace,
  stripAllSymbol,
  stripWord,
  isContainSpecialCharacters,
  setClipboardContent,

  getFileName,
  getLinkFromText,
  getPathFromWebUrl,

  getBaiduPwd,
  getBaiduPwdFromClips,
  isSupportBaidu,
  isSupportBaiduAudio,
  getBaiduErrorMSG,
  getGroupTransferErrorMsg,

  getHexAlphaColorWithColor,
};
