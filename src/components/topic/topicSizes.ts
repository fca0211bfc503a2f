/*
 * Topic card sizes: a screen 375 wide gives a picture of 343 × 160.
 */
import { SCREEN_WIDTH } from '../theme/Theme';

export const topiceLayerWidth = SCREEN_WIDTH - 32;
export const topicImageHeight = Math.ceil((160 * topiceLayerWidth) / 343);
export const layerPadding = 8;
