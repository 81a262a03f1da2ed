/** What the notice tells the app when it was scrolled to its end. */
export const REACHED_END = 'bottom';
/** All of it can be seen without scrolling, and no longer: some notices only fill themselves after they were loaded. */
export const FITS = 'fits';
export const HAS_GROWN = 'has_grown';

/** So near to the end counts as its end, in pixels. */
const NEAR_END = 100;
const LOOK_AGAIN_MS = 300;

/** Runs in the notice and reports how far it was read. */
export const reportEndScript = `
  (function () {
    var fits;
    function measure() {
      return Math.max(document.documentElement.scrollHeight, document.body.scrollHeight);
    }
    window.addEventListener('scroll', function () {
      var offset = window.pageYOffset || document.documentElement.scrollTop || document.body.scrollTop;
      var isAtEnd = offset + window.innerHeight >= measure() - ${NEAR_END};
      window.ReactNativeWebView.postMessage(isAtEnd ? '${REACHED_END}' : 'not_bottom');
    });
    setInterval(function () {
      var fitsNow = document.readyState === 'complete' && measure() <= window.innerHeight + 1;
      if (fitsNow !== fits) window.ReactNativeWebView.postMessage(fitsNow ? '${FITS}' : '${HAS_GROWN}');
      fits = fitsNow;
    }, ${LOOK_AGAIN_MS});
  })();
  true;
`;
