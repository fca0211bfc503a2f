/** The package's smaller file: it brings no types of its own. */
declare module '@tencentcloud/chat/index.es.js' {
  export { default } from '@tencentcloud/chat';
}
