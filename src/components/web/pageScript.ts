/**
 * Runs inside the shown page, on old system web views too. It tells the app the page's height once a second, since
 * pictures come late, and shows the full picture where the CDN has no thumbnail (an address cut before its last "_").
 */
export const pageScript = `(function () {
  function report() {
    var channel = window.ReactNativeWebView;
    if (channel) channel.postMessage(String(document.body.clientHeight));
    setTimeout(report, 1000);
  }

  function repair(image) {
    var address = image.src.slice(0, image.src.lastIndexOf('_'));
    var request = new XMLHttpRequest();
    request.open('HEAD', address);
    request.onloadend = function () {
      if (request.status === 200) image.src = address;
      else image.remove();
    };
    request.send();
  }

  // A picture that waits until it comes into sight isn't complete.
  function check(image) {
    if (image.complete && image.naturalWidth <= 1 && String(image.src).indexOf('q90.jpg') >= 0) repair(image);
  }

  function repairThumbnails() {
    [].slice.call(document.getElementsByTagName('img')).forEach(check);
    ['error', 'load'].forEach(function (end) {
      document.addEventListener(end, function (event) { check(event.target); }, true);
    });
  }

  report();
  if (document.readyState === 'complete') repairThumbnails();
  else window.addEventListener('load', repairThumbnails);
})();
true;`;
