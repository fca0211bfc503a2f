const { join, sep } = require('node:path');

const folder = ['@shopify', 'flash-list', 'dist', 'recyclerview', ''].join(sep);

/**
 * Each render of a list passes all 270 components from the app's root to its rows, which costs more than the cards
 * themselves. FlashList renders four times for each new row of cards; once is enough.
 */
const changes = {
  // A row that scrolls away stays rendered until it is reused, so no render is needed for it.
  'RecyclerViewManager.js': [
    [
      `
                this.updateRenderStack(engagedIndices);
                return engagedIndices;`,
      `
                var drawn = new Set();
                this.getRenderStack().forEach(function (cell) { drawn.add(cell.index); });
                if (engagedIndices.every(function (index) { return drawn.has(index); })) return undefined;
                this.updateRenderStack(engagedIndices);
                return engagedIndices;`,
    ],
  ],
  // Rows already in the right position needn't be laid out again after they are measured.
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
    // No dependencies, so that the callback uses the latest render's values.
    [`}); }, [setRenderId]);`, `}); });`],
  ],
  // Only a list with sticky headers animates its scroll events, and our scroller does so itself.
  [join('hooks', 'useSecondaryProps.js')]: [
    [
      `return react_native_1.Animated.createAnimatedComponent(scrollComponent);
    }, [renderScrollComponent]);`,
      `return isAnimated ? react_native_1.Animated.createAnimatedComponent(scrollComponent) : scrollComponent;
    }, [renderScrollComponent, isAnimated]);`,
    ],
    [
      `
    var CompatScrollView =`,
      `
    var isAnimated = !renderScrollComponent || Boolean(props.stickyHeaderIndices);
    var CompatScrollView =`,
    ],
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
