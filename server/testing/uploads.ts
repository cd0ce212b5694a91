import { Upload } from '@server/channel/call';

/** The least that the server takes for a picture. */
export const PHOTO: Upload = { name: 'photo.gif', bytes: Buffer.from('GIF89a') };
