/*
 * Ties each bulk action on points to its button look, the test for the points it fits, the API
 * call it makes and the question asked before it.
 */
import { KnowledgeApi } from '../../api/KnowledgeApi';
import type { KnowledgePointEntity } from '../../records/KnowledgePointEntity';

/** What a parent does with several points at once. */
export const MANAGE_TYPES = {
  delete: {
    title: '删除知识点',
    color: '#EF6262',
    isFor: () => true,
    call: KnowledgeApi.deleteKnowledgeLibList,
    question: { title: '删除确认', message: '确定要删除所选内容吗？', enterTitle: '确定删除' },
  },
  removeMirelo: {
    title: '移出Mirelo库',
    color: '#FFB604',
    // Opposite of the test under addMirelo, so a point fits one of the two, not both.
    isFor: (point: KnowledgePointEntity) => point.isInMirelo(),
    call: KnowledgeApi.removeMireloKnowledgeLibList,
    question: { title: '移出Mirelo库', message: '确定要将所选内容移出Mirelo库吗？', enterTitle: '确定移出' },
  },
  addMirelo: {
    title: '加入Mirelo库',
    color: undefined,
    isFor: (point: KnowledgePointEntity) => !point.isInMirelo(),
    call: KnowledgeApi.addMireloKnowledgeLibList,
    question: { title: '加入Mirelo', message: '确定要将所选内容加入Mirelo库吗？', enterTitle: '确定加入' },
  },
} as const;

/**
 * Taken from the table's keys, so a new entry widens it by itself.
 */
export type ManageType = keyof typeof MANAGE_TYPES;
