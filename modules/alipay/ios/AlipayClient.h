#import <Foundation/Foundation.h>

NS_ASSUME_NONNULL_BEGIN

/** Alipay's SDK behind types that Swift knows. For the main thread. */
@interface AlipayClient : NSObject

@property (class, nonatomic, readonly) AlipayClient *shared;

- (void)pay:(NSString *)order
    completion:(void (^)(NSDictionary<NSString *, id> *result))completion NS_SWIFT_NAME(pay(_:completion:));
- (BOOL)takeLink:(NSURL *)link NS_SWIFT_NAME(take(link:));

@end

NS_ASSUME_NONNULL_END
