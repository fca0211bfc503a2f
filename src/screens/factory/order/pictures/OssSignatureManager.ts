import { ApiClient } from '../../../../framework/api/ApiClient';
import type { OssFormToken } from '../../../../framework/api/records/factory';
import { serverTime } from '../../../../framework/date/serverTime';

/** What the platform allows, and where the pictures of one form belong. */
export interface UploadPermission {
  resourceId: number;
  token: OssFormToken;
}

/** A leave isn't used in its last minute: the picture has to arrive in time. */
const EXPIRY_MARGIN = 60_000;

/** Asks the platform for the leave to store pictures. All pictures of a form share it while it holds. */
export class OssSignatureManager {
  private resourceId?: number;
  private permission?: Promise<UploadPermission>;
  private expiresAt = 0;

  get(): Promise<UploadPermission> {
    if (!this.permission || this.expiresAt < serverTime()) {
      this.expiresAt = Infinity;
      this.permission = this.fetchPermission();
    }
    return this.permission;
  }

  /** After a failure: the leave may have run out. */
  clear(): void {
    this.permission = undefined;
  }

  private async fetchPermission(): Promise<UploadPermission> {
    const [resourceId, { data }] = await Promise.all([
      this.resourceId ?? this.createResource(),
      ApiClient.factory.getOssToken(),
    ]);
    this.resourceId = resourceId;
    this.expiresAt = data.token.expire * 1000 - EXPIRY_MARGIN;
    return { resourceId, token: data.token };
  }

  private async createResource(): Promise<number> {
    return (await ApiClient.factory.getResourceID()).data.id;
  }
}
