interface Step {
  title: string;
  doneTitle: string;
  /** What to know while it runs and afterwards. */
  note?: string;
}

export const STEPS: Step[] = [
  { title: '导入设备', doneTitle: '导入成功' },
  { title: '重启设备', doneTitle: '重启成功' },
  { title: '连接设备', doneTitle: '连接成功' },
  { title: '下发码号', doneTitle: '下发成功', note: '该流程预计需要5-10分钟，请保持网络畅通' },
  { title: '开通成功', doneTitle: '开通成功', note: '无WiFi环境下可直接使用王卡畅用Memoro啦！' },
];
