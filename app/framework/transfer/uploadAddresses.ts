/** The object storage takes files at either address. */
export const QINIU_UPLOAD_URL = 'https://upload.qiniup.com';
export const QINIU_UPLOAD_URL2 = 'https://up.qiniup.com';
