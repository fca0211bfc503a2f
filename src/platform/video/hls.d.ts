/** The player without subtitles, other sound tracks and copy protection: a third less to load. */
declare module 'hls.js/light' {
  export { default } from 'hls.js';
}
