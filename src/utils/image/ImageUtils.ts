/** What is done with pictures: search by them, make them smaller, store and save them. */
export { downloadImage, downloadMultiImgs, ImageDownloader, type SaveResult } from './ImageDownloader';
export { compressImage, getSize, onlineImgToBase64, toBase64 } from './convertImage';
export { decode } from './decode';
export { getTargetStuRouteName } from './getTargetStuRouteName';
export { detectImageMime, parseBase64FromDataUri, toDataUri } from './imageMime';
export type { Base64Image, PickedImage } from './PickedImage';
export { openAlbum, openCamera, searchImage, type ImagePickOptions } from './searchImage';
export { selectImage } from './selectImage';
export { uploadImage, uploadImageFile, type UploadedImage } from './uploadImage';
