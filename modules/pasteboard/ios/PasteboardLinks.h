#import <Foundation/Foundation.h>

NS_ASSUME_NONNULL_BEGIN

/** Looks for web addresses without reading the text: the system asks nobody whether the app may paste. For the main thread. */
@interface PasteboardLinks : NSObject

/** Whether there is one in what was copied since the last look. */
+ (void)findNew:(void (^)(BOOL isFound))completion NS_SWIFT_NAME(findNew(_:));

@end

NS_ASSUME_NONNULL_END
