export { missingWechat as phoneWechat } from './missingWechat';
