import { ApiClient } from '@/framework/api/ApiClient';
import type { OssFormToken } from '@/framework/api/records/factory';
import { serverTime } from '@/framework/date/serverTime';

/** The upload token, and the resource that a form's pictures belong to. */
export interface UploadPermission {
  resourceId: number;
  token: OssFormToken;
}

/** A permission isn't used in its last minute, because the upload has to end before it expires. */
const EXPIRY_MARGIN = 60_000;

/** Fetches the permission to upload pictures. All pictures of a form share it until it expires. */
export class OssSignatureManager {
  private resourceId?: number;
  private permission?: Promise<UploadPermission>;
  private expiresAt = 0;

  get(): Promise<UploadPermission> {
    if (!this.permission || this.expiresAt < serverTime()) {
      this.expiresAt = Infinity;
      this.permission = this.fetchPermission().catch((error: unknown) => {
        this.clear();
        throw error;
      });
    }
    return this.permission;
  }

  /** Called after a failure, because the permission may have expired. */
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
