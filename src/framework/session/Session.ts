import { Retries } from '@/platform/Retries';
import { secureStorage } from '@/platform/storage';
import { ApiStopError } from '../api/ApiStopError';
import { CONSTANTS } from '../config/constants';
import { Store } from '../store/Store';
import { UserToken } from './UserToken';
import { VainRenewals } from './VainRenewals';

const TOKEN = '@jwtvalue';
const EXPIRED = '@jwtexpired';
const ONE_DAY = 86_400_000;

export interface LoginOutcome {
  code: number;
  msg: string;
}

interface Waiter {
  resolve: (outcome: LoginOutcome) => void;
  reject: (error: ApiStopError) => void;
}

/** True when there is no expiry or its time has come. */
export const isExpired = (expired?: number): boolean => !expired || Date.now() >= expired;

/** The user token, stored across restarts, and the promises waiting for a login. */
export class Session {
  readonly TOKEN_UPDATE_SUCCESS_CODE = 2000;
  readonly TOKEN_UPDATE_SUCCESS_MSG = '登录成功';
  readonly TOKEN_UPDATE_FAILED_CODE = 2002;
  readonly TOKEN_UPDATE_FAILED_MSG = '授权失败, 请登录后再操作';
  readonly TOKEN_UPDATE_CANCEL_CODE = 2001;
  readonly TOKEN_UPDATE_CANCEL_MSG = '登录取消';

  jwt: string | null = null;
  /** Milliseconds; 0 for none. */
  expired = 0;
  /** The token that the platform couldn't renew yet. */
  unrenewed = '';
  /**
   * Each call needs the renewal: if each asked for it, the app would keep a busy platform down. So the phone asks by itself,
   * and the calls fail meanwhile.
   */
  readonly retries = new Retries(() => {
    if (this.jwt === this.unrenewed) void UserToken.checkToken(true);
  });
  vainRenewals = new VainRenewals();
  /** True while a login screen is open. */
  onPending = false;
  /** The user has pressed something that needs an account since the app came to the front or the tab was changed. */
  isLoginRequested = false;
  private waiters: Waiter[] = [];
  private lastWrite: Promise<void> = Promise.resolve();

  /** `reading` may have been started before the state existed. */
  async init(reading = this.getPersistJWT()): Promise<void> {
    await reading;
    this.copyToState();
  }

  /** With each change of the copy, views that ask whether somebody is signed in ask again. */
  private copyToState(): void {
    Store.update(CONSTANTS.TOKEN_KEY, this.jwt ?? '');
  }

  async getPersistJWT(): Promise<void> {
    const [token, expired] = await secureStorage.getMany([TOKEN, EXPIRED]).catch((): null[] => []);
    this.jwt = token ?? '';
    this.expired = parseInt(expired ?? '', 10) || 0;
  }

  persistJWT(): Promise<void> {
    const values = { [TOKEN]: this.jwt ?? '', [EXPIRED]: String(this.expired) };
    return this.writeInOrder(() => secureStorage.setMany(values));
  }

  clearSession(): Promise<void> {
    this.jwt = null;
    this.expired = 0;
    this.retries.stop();
    this.vainRenewals = new VainRenewals();
    this.copyToState();
    return this.writeInOrder(() => secureStorage.removeMany([TOKEN, EXPIRED]));
  }

  isExpired(): boolean {
    return isExpired(this.expired);
  }

  /** Resolves with the result of the next login: success, failure, or the login screen being closed. */
  awaitAuthorizing(): Promise<LoginOutcome> {
    return new Promise((resolve, reject) => this.waiters.push({ resolve, reject }));
  }

  onTokenUpdate(): Promise<LoginOutcome> {
    return this.awaitAuthorizing();
  }

  onRefreshSuccess(token: string): void {
    this.jwt = token;
    this.expired = Date.now() + ONE_DAY;
    this.copyToState();
    void this.persistJWT();
    const outcome = { code: this.TOKEN_UPDATE_SUCCESS_CODE, msg: this.TOKEN_UPDATE_SUCCESS_MSG };
    this.resolveWaiters(({ resolve }) => resolve(outcome));
  }

  onRefreshFailed(): void {
    const failure = new ApiStopError({ code: this.TOKEN_UPDATE_FAILED_CODE, msg: this.TOKEN_UPDATE_FAILED_MSG });
    this.resolveWaiters(({ reject }) => reject(failure));
  }

  onRefreshCancel(): void {
    const failure = new ApiStopError({ code: this.TOKEN_UPDATE_CANCEL_CODE, msg: this.TOKEN_UPDATE_CANCEL_MSG });
    this.resolveWaiters(({ reject }) => reject(failure));
  }

  /** Writes one after the other, so that a late write never restores a token that was removed. */
  private writeInOrder(change: () => Promise<void>): Promise<void> {
    this.lastWrite = this.lastWrite.then(change).catch((error) => console.warn('登录状态保存失败', error));
    return this.lastWrite;
  }

  private resolveWaiters(resolveWaiter: (waiter: Waiter) => void): void {
    this.onPending = false;
    const waiters = this.waiters.reverse();
    this.waiters = [];
    waiters.forEach(resolveWaiter);
  }
}
