import { ApiClient } from '../../../../framework/api/ApiClient';
import type { OssFormToken } from '../../../../framework/api/records/factory';
import { serverTime } from '../../../../framework/date/serverTime';

/** What the platform allows, and where the pictures of one form belong. */
export interface UploadLeave {
  resourceId: number;
  token: OssFormToken;
}

/** A leave isn't used in its last minute: the picture has to arrive in time. */
const RESERVE = 60_000;

/** Asks the platform for the leave to store pictures. All pictures of a form share it while it holds. */
export class OssSignatureManager {
  private resourceId?: number;
  private leave?: Promise<UploadLeave>;
  private until = 0;

  get(): Promise<UploadLeave> {
    if (!this.leave || this.until < serverTime()) {
      this.until = Infinity;
      this.leave = this.ask();
    }
    return this.leave;
  }

  /** After a failure: the leave may have run out. */
  forget(): void {
    this.leave = undefined;
  }

  private async ask(): Promise<UploadLeave> {
    const [resourceId, { data }] = await Promise.all([
      this.resourceId ?? this.createResource(),
      ApiClient.factory.getOssToken(),
    ]);
    this.resourceId = resourceId;
    this.until = data.token.expire * 1000 - RESERVE;
    return { resourceId, token: data.token };
  }

  private async createResource(): Promise<number> {
    return (await ApiClient.factory.getResourceID()).data.id;
  }
}
