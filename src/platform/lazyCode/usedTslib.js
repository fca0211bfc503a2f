/** The list library needs only these of `tslib`: builds leave out the rest (scripts/lib/usedParts.cjs). */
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
