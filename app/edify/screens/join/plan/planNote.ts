/** Over the courses that are about to be joined. */
export const PLAN_NOTE =
  '已根据内容和宝宝作息排课（时间见简介），点“确定”课程即按推荐时间自动播放，如需修改，点“调整”。';
