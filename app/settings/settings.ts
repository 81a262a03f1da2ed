/** Settings of this area. A build can set its own through the environment. */
export const netDiskSettings = {
  /** Where the Baidu net disk answers who is signed in. */
  baiduUserAddress: process.env.EXPO_PUBLIC_BAIDU_USER_ADDRESS || 'https://pan.baidu.com/rest/2.0/xpan/nas',
  /** The net disk only answers apps that call themselves by its own name. */
  baiduUserAgent: process.env.EXPO_PUBLIC_BAIDU_USER_AGENT || 'pan.baidu.com',
};
