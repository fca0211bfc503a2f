#import "AlipayClient.h"
#import <AlipaySDK/AlipaySDK.h>

/** The app's own, by which Alipay comes back. */
static NSString *const scheme = @"tavovosk";

@interface AlipayClient ()
@property (nonatomic, copy, nullable) void (^completion)(NSDictionary<NSString *, id> *result);
@end

@implementation AlipayClient

+ (AlipayClient *)shared {
  static AlipayClient *client;
  static dispatch_once_t once;
  dispatch_once(&once, ^{
    client = [[AlipayClient alloc] init];
  });
  return client;
}

/** The SDK reports by the payment's own block, by the link's, or by both. */
- (void)report:(NSDictionary *)result {
  dispatch_async(dispatch_get_main_queue(), ^{
    void (^completion)(NSDictionary<NSString *, id> *) = self.completion;
    self.completion = nil;
    if (completion) completion(result ?: @{});
  });
}

- (void)pay:(NSString *)order completion:(void (^)(NSDictionary<NSString *, id> *))completion {
  if (self.completion) self.completion(@{});
  self.completion = completion;
  [[AlipaySDK defaultService] payOrder:order
                            fromScheme:scheme
                              callback:^(NSDictionary *result) {
                                [self report:result];
                              }];
}

- (BOOL)takeLink:(NSURL *)link {
  if (![link.host isEqualToString:@"safepay"]) return NO;
  [[AlipaySDK defaultService] processOrderWithPaymentResult:link
                                            standbyCallback:^(NSDictionary *result) {
                                              [self report:result];
                                            }];
  return YES;
}

@end
