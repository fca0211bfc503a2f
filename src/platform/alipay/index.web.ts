export { missingAlipay as phoneAlipay } from './missingAlipay';
