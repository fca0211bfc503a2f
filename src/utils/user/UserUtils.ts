/** The signed-in user, and the data stored for them. */
export { userEvents } from '@/framework/session/userEvents';
export { clearBlockShopSids, getBlockShopSids } from './blockShops';
export { checkLogin, IS_ON_LOGGED, refreshToken } from './checkLogin';
export { checkUserAuth } from './checkUserAuth';
export { clearUserData } from './clearUserData';
export { setWebviewEnvTag, updateCookies } from './cookies';
export { getUserIp } from './getUserIp';
export { getUserPickUpInfo } from './getUserPickUpInfo';
export { goNextWithAuthed } from './goNextWithAuthed';
export { loginStat } from './loginStat';
export { openCSQQ, openQQConnection } from './openCSQQ';
export { getNewsShopList, getUserShopList } from './ownShops';
export { supplementShopsCrossSiteInfo } from './supplementShopsCrossSiteInfo';
export { updatePointsInfo } from './updatePointsInfo';
export { updateUserCount } from './updateUserCount';
export { updateWithdrawCount } from './updateWithdrawCount';
export { getUserShopId, putUserChangeRole, USER_ROLE } from './userRole';
