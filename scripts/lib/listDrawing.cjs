const { join, sep } = require('node:path');

const folder = ['@shopify', 'flash-list', 'dist', 'recyclerview', ''].join(sep);

/**
 * Each render of a list passes all 270 components from the app's root to its rows, which costs more than the cards
 * themselves. FlashList renders four times for each new row of cards; once is enough.
 */
const changes = {
  // Rows that scroll away stay rendered until they are reused. While the list moves, new ones are rendered several at a
  // time: not before one of them is within half the draw distance.
  'RecyclerViewManager.js': [
    [
      `
            _this.renderStackManager.sync(_this.getDataKey, _this.getItemType, engagedIndices, _this.getDataLength());`,
      `
            _this.renderStackManager.sync(_this.getDataKey, _this.getItemType, engagedIndices, _this.getDataLength());
            _this.drawn = new Set(Array.from(_this.getRenderStack().values(), function (row) { return row.index; }));`,
    ],
    [
      `
            var engagedIndices = this.engagedIndicesTracker.updateScrollOffset(offset - this.firstItemOffset, velocity, this.layoutManager);
            if (engagedIndices) {`,
      `
            this.engagedIndicesTracker.updateScrollOffset(offset - this.firstItemOffset, velocity, this.layoutManager);
            var isDrawn = function (index) { return _this.drawn.has(index); };
            if (velocity) this.isMoving = velocity.x !== 0 || velocity.y !== 0;
            if (this.isMoving) {
                var drawDistance = this.engagedIndicesTracker.drawDistance;
                var size = this.getWindowSize();
                var start = this.getLastScrollOffset() - drawDistance / 2;
                var end = start + drawDistance + (this.propsRef.horizontal ? size.width : size.height);
                if (this.layoutManager.getVisibleLayouts(start, end).every(isDrawn)) return undefined;
            }
            var engagedIndices = this.getEngagedIndices();
            if (!engagedIndices.every(isDrawn)) {`,
    ],
    [
      `
    RecyclerViewManager.prototype.updateScrollOffset = function (offset, velocity) {`,
      `
    RecyclerViewManager.prototype.updateScrollOffset = function (offset, velocity) {
        var _this = this;`,
    ],
    [
      `
        this.firstItemOffset = 0;`,
      `
        this.firstItemOffset = 0;
        this.drawn = new Set();`,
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
