/** What the lists' library uses of `tslib`: the builds hold no more of it (scripts/lib/usedParts.cjs). */
export {
  __assign,
  __awaiter,
  __extends,
  __generator,
  __importDefault,
  __importStar,
  __read,
  __rest,
  __spreadArray,
  __values,
} from 'tslib';
