/*
 * Picks the three pictures for connecting, success and failure by the device's model. The
 * constructor looks the model up in `OF_MODEL` and copies the names from the set it finds, so
 * models that share a set show the same pictures.
 */
import type { ImageName } from '@/resources/images';

interface Pictures {
  connectingSource: ImageName;
  bindSuccessSource: ImageName;
  bindFailureSource: ImageName;
}

const K1: Pictures = {
  connectingSource: 'gif_config_binding_k1.gif',
  bindSuccessSource: 'gif_config_bind_success_k1.gif',
  bindFailureSource: 'gif_config_bind_fail_k1.gif',
};
const K2: Pictures = {
  connectingSource: 'gif_config_binding_k2.gif',
  bindSuccessSource: 'gif_config_bind_success_k2.gif',
  bindFailureSource: 'gif_config_bind_fail_k2.gif',
};
const WATCH: Pictures = {
  connectingSource: 'gif_config_binding_w.gif',
  bindSuccessSource: 'gif_config_bind_success_w.gif',
  bindFailureSource: 'gif_config_bind_fail_w.gif',
};
const DEFAULT: Pictures = {
  connectingSource: 'gif_config_binding.gif',
  bindSuccessSource: 'gif_icon_config_bind_success_y1.gif',
  bindFailureSource: 'gif_icon_config_bind_fail_y1.gif',
};

/**
 * Keys are matched whole, so a variant such as `vlkk1s` needs its own line. `undefined` in the
 * type makes readers allow for a missing model.
 */
const OF_MODEL: Record<string, Pictures | undefined> = {
  vlkk1: K1,
  vlkk1wifi: K1,
  vlkk1o: K1,
  vlkk1c: K1,
  vlkk1cwifi: K1,
  vlkk1op: K1,
  vlkk1s: K1,
  vlkk2: K2,
  vlkk2pro: K2,
  vlkk1w: WATCH,
  vlkk1wssfe: WATCH,
};

/** The moving pictures of a device model. */
export class ConfigGifModel implements Pictures {
  readonly connectingSource: ImageName;
  readonly bindSuccessSource: ImageName;
  readonly bindFailureSource: ImageName;

  constructor(type = '') {
    // `vlkk2pro` gets `K2`, while `vlkx3` or no type at all gets `DEFAULT`.
    const pictures = OF_MODEL[type] ?? DEFAULT;
    this.connectingSource = pictures.connectingSource;
    this.bindSuccessSource = pictures.bindSuccessSource;
    this.bindFailureSource = pictures.bindFailureSource;
  }
}
