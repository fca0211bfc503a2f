import { showTopView, TopView } from '../overlay/TopView';
import { ViewerLayer } from './ViewerLayer';
import type { ImageViewerOptions } from './ViewerPages';
import { viewerServices } from './viewerServices';

const NAME = 'image_viewer_on_top';

/** Shows pictures full-screen, with paging and zooming. */
export const ImageViewer = {
  open(options: ImageViewerOptions): void {
    const { index = 0, imageUrls } = options;
    if (index < 0 || index >= imageUrls.length) return;
    ImageViewer.hide();
    const remove = showTopView({
      name: NAME,
      element: (
        <ViewerLayer
          key={NAME}
          {...options}
          name={NAME}
          onLongPress={(url) => viewerServices.downloadImage(url)}
          onClosed={() => remove()}
        />
      ),
    });
  },

  hide: (): void => TopView.remove(NAME),
};
