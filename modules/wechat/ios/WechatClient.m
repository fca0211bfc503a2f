#import "WechatClient.h"
#if __has_include(<WechatOpenSDK/WXApi.h>)
#import <WechatOpenSDK/WXApi.h>
#import <WechatOpenSDK/WXApiObject.h>
#else
#import "WXApi.h"
#import "WXApiObject.h"
#endif

@interface WechatClient () <WXApiDelegate>
@end

@implementation WechatClient

+ (WechatClient *)shared {
  static WechatClient *client;
  static dispatch_once_t once;
  dispatch_once(&once, ^{
    client = [[WechatClient alloc] init];
  });
  return client;
}

- (BOOL)isInstalled {
  return [WXApi isWXAppInstalled];
}

- (BOOL)registerApp:(NSString *)appId universalLink:(NSString *)universalLink {
  return [WXApi registerApp:appId universalLink:universalLink];
}

- (BOOL)takeLink:(NSURL *)link {
  return [WXApi handleOpenURL:link delegate:self];
}

- (BOOL)takeActivity:(NSUserActivity *)activity {
  return [WXApi handleOpenUniversalLink:activity delegate:self];
}

- (void)signIn:(NSString *)scope state:(NSString *)state completion:(void (^)(BOOL))completion {
  SendAuthReq *request = [[SendAuthReq alloc] init];
  request.scope = scope;
  request.state = state;
  [WXApi sendReq:request completion:completion];
}

/** A picture, a page of a mini program or a web page, whichever is given first. */
- (id)contentOf:(NSDictionary<NSString *, id> *)message cover:(NSData *)cover {
  if (message[@"picture"]) {
    WXImageObject *image = [WXImageObject object];
    image.imageData = [NSData dataWithContentsOfURL:[NSURL URLWithString:message[@"picture"]]];
    return image;
  }
  if (!message[@"userName"]) {
    WXWebpageObject *page = [WXWebpageObject object];
    page.webpageUrl = message[@"webpageUrl"];
    return page;
  }
  WXMiniProgramObject *program = [WXMiniProgramObject object];
  program.miniProgramType = WXMiniProgramTypeRelease;
  program.userName = message[@"userName"];
  program.path = message[@"path"];
  program.withShareTicket = [message[@"withShareTicket"] boolValue];
  program.webpageUrl = message[@"webpageUrl"];
  program.hdImageData = cover;
  return program;
}

- (void)share:(NSDictionary<NSString *, id> *)message completion:(void (^)(BOOL))completion {
  NSString *encoded = message[@"cover"];
  NSData *cover = encoded ? [[NSData alloc] initWithBase64EncodedString:encoded options:0] : nil;
  WXMediaMessage *media = [WXMediaMessage message];
  media.title = message[@"title"];
  media.description = message[@"description"];
  media.thumbData = cover;
  media.mediaObject = [self contentOf:message cover:cover];
  SendMessageToWXReq *request = [[SendMessageToWXReq alloc] init];
  request.bText = NO;
  request.scene = [message[@"scene"] intValue];
  request.message = media;
  [WXApi sendReq:request completion:completion];
}

- (void)launchMiniProgram:(NSString *)userName completion:(void (^)(BOOL))completion {
  WXLaunchMiniProgramReq *request = [WXLaunchMiniProgramReq object];
  request.userName = userName;
  request.miniProgramType = WXMiniProgramTypeRelease;
  [WXApi sendReq:request completion:completion];
}

- (void)onResp:(BaseResp *)response {
  NSMutableDictionary<NSString *, id> *answer = [NSMutableDictionary dictionary];
  answer[@"errCode"] = @(response.errCode);
  answer[@"errStr"] = response.errStr;
  if ([response isKindOfClass:[SendAuthResp class]]) {
    answer[@"to"] = @"signIn";
    answer[@"code"] = ((SendAuthResp *)response).code;
    answer[@"state"] = ((SendAuthResp *)response).state;
  }
  if ([response isKindOfClass:[SendMessageToWXResp class]]) answer[@"to"] = @"share";
  if (self.report) self.report(answer);
}

@end
