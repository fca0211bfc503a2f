import { useRef, useState, type Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

interface Props extends ScrollViewProps {
  ref?: Ref<ScrollView>;
}

/**
 * A horizontal scroll view that also works on a page that is itself changed by swiping: on Android the outer view would
 * get the swipe otherwise. A row that fits the screen leaves swipes to the page.
 */
export const HorizontalScroll = ({ onLayout, onContentSizeChange, ...props }: Props) => {
  const size = useRef({ row: 0, content: Infinity });
  const [isLonger, setIsLonger] = useState(true);
  const compare = (change: Partial<typeof size.current>): void => {
    Object.assign(size.current, change);
    setIsLonger(size.current.content > size.current.row + 1);
  };
  return (
    <ScrollView
      showsHorizontalScrollIndicator={false}
      {...props}
      horizontal
      nestedScrollEnabled={isLonger}
      onLayout={(event) => {
        compare({ row: event.nativeEvent.layout.width });
        onLayout?.(event);
      }}
      onContentSizeChange={(width, height) => {
        compare({ content: width });
        onContentSizeChange?.(width, height);
      }}
    />
  );
};
