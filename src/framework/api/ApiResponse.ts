/** The common form of the platform's answers. */
export interface ApiResponse<Data = unknown> {
  code: number;
  msg: string;
  data: Data;
}
