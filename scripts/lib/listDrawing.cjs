const { sep } = require('node:path');

const folder = ['@shopify', 'flash-list', 'dist', 'recyclerview', ''].join(sep);

/**
 * Each drawing of a list passes all 270 components from the app's root to its rows, which costs more than the cards that
 * it is for. FlashList draws four times for each row of cards that comes into its reach; once is enough.
 */
const changes = {
  // A row that leaves stays drawn until another one takes its place: nothing new is to be seen.
  'RecyclerViewManager.js': [
    [
      `
                this.updateRenderStack(engagedIndices);
                return engagedIndices;`,
      `
                var drawn = new Set();
                this.getRenderStack().forEach(function (cell) { drawn.add(cell.index); });
                this.updateRenderStack(engagedIndices);
                var isDrawn = engagedIndices.every(function (index) { return drawn.has(index); });
                return isDrawn ? undefined : engagedIndices;`,
    ],
  ],
  // Rows whose places are right needn't be placed again once they are measured.
  'ViewHolderCollection.js': [
    [
      `
    var hasData = data && data.length > 0;`,
      `
    var places = new Map();
    var isInPlace = function () {
        var size = getChildContainerLayout();
        return size.width === containerLayout.width && size.height === containerLayout.height &&
            Array.from(places.keys()).every(function (index) {
                return ViewHolder_1.areLayoutsEqual(places.get(index), getLayout(index));
            });
    };
    var hasData = data && data.length > 0;`,
    ],
    [
      `var item = data[index];`,
      `var item = data[index];
            places.set(index, tslib_1.__assign({}, getLayout(index)));`,
    ],
    [`layout: tslib_1.__assign({}, getLayout(index))`, `layout: places.get(index)`],
    [
      `
        commitLayout: function () {`,
      `
        commitLayout: function () {
            if (renderId > 0 && containerLayout && isInPlace()) {
                onCommitLayoutEffect();
                onCommitEffect();
                return;
            }`,
    ],
    // What it asks is of the last drawing.
    [`}); }, [setRenderId]);`, `}); });`],
  ],
  'ViewHolder.js': [
    [
      `
function areLayoutsEqual(`,
      `
exports.areLayoutsEqual = areLayoutsEqual;
function areLayoutsEqual(`,
    ],
  ],
};

exports.withFewerDrawings = (src, file) => {
  const name = Object.keys(changes).find((one) => file.endsWith(folder + one));
  return (changes[name] ?? []).reduce((code, [before, after]) => {
    if (!code.includes(before)) throw new Error(`scripts/lib/listDrawing.cjs: FlashList's ${name} is another one`);
    return code.replace(before, () => after);
  }, src);
};
