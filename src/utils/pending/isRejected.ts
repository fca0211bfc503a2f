import { ApiStopError } from '../../framework/api/ApiStopError';
import { isRefusal } from '../../framework/api/failureKinds';

/** The server has refused, or the user didn't sign in: nothing was carried out. */
export const isRejected = (error: unknown): boolean => isRefusal(error) || error instanceof ApiStopError;
