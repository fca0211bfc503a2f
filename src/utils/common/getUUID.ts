/** A random identifier, such as a file's name or a list's. */
export { createUuid as getUUID } from '@/framework/config/createUuid';
