/*
 * Checks, in fen, which price a piece gets at the edges of the tiers and where no tier matches.
 */
import { expect, test } from 'vitest';
import { unitPrice } from './prices';

/**
 * Both ends belong to a tier: 9 pieces still cost 1990 each, 10 already 1835.
 */
const tiers = [
  { batchSizeFrom: 2, batchSizeTo: 9, supplyChainPrice: 19.9 },
  { batchSizeFrom: 10, batchSizeTo: 49, supplyChainPrice: 18.35 },
  { batchSizeFrom: 50, batchSizeTo: 9999, supplyChainPrice: 17 },
];

test.each([
  ['without tiers', [], 100, 2150],
  ['below the first tier', tiers, 1, 2150],
  ['from the first piece of a tier', tiers, 2, 1990],
  ['to its last', tiers, 9, 1990],
  ['in the next', tiers, 10, 1835],
  ['in the last', tiers, 500, 1700],
])('a piece %s', (_where, supplyChain, count, fen) => {
  expect(unitPrice({ pifaPrice: 21.5, supplyChain }, count)).toBe(fen);
});
