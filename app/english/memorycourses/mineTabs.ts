/** The courses of the child, by how it stands with them; the server knows them by their status. */
export const MODULE_MINE_MEMORY = {
  LEARNING: { code: 'learning', name: '正在学', status: 0 },
  PAUSE_LEARNING: { code: 'pause', name: '暂停新学', status: 3 },
  FINISHED: { code: 'finished', name: '已完成', status: 1 },
  GIVEUP: { code: 'giveup', name: '不在学', status: 4 },
} as const;

export type MineTab = (typeof MODULE_MINE_MEMORY)[keyof typeof MODULE_MINE_MEMORY];
