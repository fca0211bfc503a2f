/*
 * Keeps the requests to factories in a list for each world and numbers them from 50001.
 */
import type { FactoryOrderRequest } from '@/framework/api/records/factory';
import { area, type World } from '../World';

export interface SourcingRequest extends FactoryOrderRequest {
  id: number;
}

/** What buyers have asked factories to make. */
export const sourcingRequests = area((): SourcingRequest[] => []);

export const askFactory = (world: World, request: FactoryOrderRequest): number => {
  const requests = sourcingRequests(world);
  // Unique only while nothing is removed from the list.
  const id = 50_001 + requests.length;
  requests.push({ ...request, id });
  return id;
};
