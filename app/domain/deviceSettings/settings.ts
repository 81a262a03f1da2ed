/** Settings of this area. A build can set its own through the environment. */
export const netDiskSettings = {
  /** Where the Baidu net disk answers who is signed in. */
  baiduUserAddress: process.env.EXPO_PUBLIC_BAIDU_USER_ADDRESS || 'https://pan.baidu.com/rest/2.0/xpan/nas',
  /** Where it lists the audio and video files of a folder. */
  baiduMultimediaAddress:
    process.env.EXPO_PUBLIC_BAIDU_MULTIMEDIA_ADDRESS || 'https://pan.baidu.com/rest/2.0/xpan/multimedia',
  /** The net disk only answers apps that call themselves by its own name. */
  baiduUserAgent: process.env.EXPO_PUBLIC_BAIDU_USER_AGENT || 'pan.baidu.com',
};

export const coinMallSettings = {
  /** The shop where coins are spent, on the outside store service. */
  homeAddress:
    process.env.EXPO_PUBLIC_COIN_MALL_ADDRESS || 'https://shop.velko.example/v2/showcase/homepage?alias=velcoins',
};
