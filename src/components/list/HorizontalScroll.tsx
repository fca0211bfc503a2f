import { useRef, useState, type Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

interface Props extends ScrollViewProps {
  ref?: Ref<ScrollView>;
}

/**
 * Scrolls sideways, also on a page that is itself turned by swiping: Android leaves that to the outer view unless the
 * inner one asks for it. A row that fits in leaves the swipe to the page.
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
