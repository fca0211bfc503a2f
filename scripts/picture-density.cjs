// The app's pictures have three pixels for each layout unit, in one file for every screen: the browser
// only ever loads a picture's first file, so @2x and @3x files would leave it blurred.
const PIXELS_PER_UNIT = 3;

module.exports = function pictureDensity(asset) {
  if (!/[\\/]vosk-img$/.test(asset.fileSystemLocation)) return asset;
  return { ...asset, width: asset.width / PIXELS_PER_UNIT, height: asset.height / PIXELS_PER_UNIT };
};
