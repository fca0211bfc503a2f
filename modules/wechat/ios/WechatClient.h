#import <Foundation/Foundation.h>

NS_ASSUME_NONNULL_BEGIN

/** WeChat's SDK behind types that Swift knows. For the main thread. */
@interface WechatClient : NSObject

@property (class, nonatomic, readonly) WechatClient *shared;
@property (nonatomic, readonly) BOOL isInstalled;
@property (nonatomic, copy, nullable) void (^report)(NSDictionary<NSString *, id> *answer);

- (BOOL)registerApp:(NSString *)appId universalLink:(NSString *)universalLink NS_SWIFT_NAME(register(_:universalLink:));
- (BOOL)takeLink:(NSURL *)link NS_SWIFT_NAME(take(link:));
- (BOOL)takeActivity:(NSUserActivity *)activity NS_SWIFT_NAME(take(activity:));
- (void)signIn:(NSString *)scope
         state:(NSString *)state
    completion:(void (^)(BOOL isSent))completion NS_SWIFT_NAME(signIn(_:state:completion:));
- (void)share:(NSDictionary<NSString *, id> *)message
    completion:(void (^)(BOOL isSent))completion NS_SWIFT_NAME(share(_:completion:));
- (void)launchMiniProgram:(NSString *)userName
               completion:(void (^)(BOOL isSent))completion NS_SWIFT_NAME(launchMiniProgram(_:completion:));

@end

NS_ASSUME_NONNULL_END
