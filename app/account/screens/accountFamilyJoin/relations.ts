/** What babies call their family. Usage reports number them in this order, from 1. */
export const RELATIONS: readonly string[] = ['爸爸', '妈妈', '叔叔', '婶婶', '爷爷', '奶奶', '哥哥', '姐姐'];
