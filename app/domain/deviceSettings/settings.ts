/** Settings of this area. A build can set its own through the environment. */
export const coinMallSettings = {
  /** The shop where coins are spent, on the outside store service. */
  homeAddress:
    process.env.EXPO_PUBLIC_COIN_MALL_ADDRESS || 'https://shop.velko.example/v2/showcase/homepage?alias=velcoins',
};
