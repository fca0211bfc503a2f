/** What every server of the platform answers. */
export interface ApiResponse<Data = unknown> {
  code: number;
  msg: string;
  data: Data;
}
