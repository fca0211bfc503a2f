/** Everything done with pictures: searching by them, resizing, cropping, uploading and saving. */
export { downloadImage, downloadMultiImgs, ImageDownloader, type SaveResult } from './ImageDownloader';
export { clipBoxsImage } from './clipBoxsImage';
export { compressImage, getSize, onlineImgToBase64, toBase64 } from './convertImage';
export {
  calcImageCropDataByBox,
  checkImageFragmentMatch,
  getBoxByPercentage,
  parseImageAxis,
  type Box,
  type CropAxis,
  type CropLayout,
  type ImageFragment,
} from './cropGeometry';
export { decode } from './decode';
export { getTargetStuRouteName } from './getTargetStuRouteName';
export { detectImageMime, parseBase64FromDataUri, toDataUri } from './imageMime';
export { fetchImageBox, fetchPictureBox } from './imageRegions';
export type { Base64Image, PickedImage } from './PickedImage';
export { openAlbum, openCamera, searchImage, type ImagePickOptions } from './searchImage';
export { selectImage } from './selectImage';
export { storeImageInfo } from './storeImageInfo';
export { uploadImage, uploadImageFile, type UploadedImage } from './uploadImage';
