/** Settings of the net disk. A build can set its own through the environment. */
export const netDiskSettings = {
  /** The net disk's open platform. */
  platformAddress: process.env.EXPO_PUBLIC_BAIDU_PLATFORM_ADDRESS || 'https://pan.baidu.com/',
  /** It only answers apps that call themselves by its own name. */
  userAgent: process.env.EXPO_PUBLIC_BAIDU_USER_AGENT || 'pan.baidu.com',
  /** As which application it knows us: in production, and where the host speaks to the test servers. */
  applicationId: process.env.EXPO_PUBLIC_BAIDU_APPLICATION_ID || '10000001',
  demoApplicationId: process.env.EXPO_PUBLIC_BAIDU_DEMO_APPLICATION_ID || '10000002',
};
