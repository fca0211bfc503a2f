#import "PasteboardLinks.h"
#import <UIKit/UIKit.h>

@implementation PasteboardLinks

+ (void)findNew:(void (^)(BOOL isFound))completion {
  static NSInteger seen = -1;
  UIPasteboard *pasteboard = UIPasteboard.generalPasteboard;
  if (pasteboard.changeCount == seen) {
    completion(NO);
    return;
  }
  seen = pasteboard.changeCount;
  NSSet<UIPasteboardDetectionPattern> *patterns =
      [NSSet setWithObjects:UIPasteboardDetectionPatternProbableWebURL, UIPasteboardDetectionPatternLink, nil];
  [pasteboard detectPatternsForPatterns:patterns
                      completionHandler:^(NSSet<UIPasteboardDetectionPattern> *found, NSError *error) {
                        completion(found.count > 0);
                      }];
}

@end
