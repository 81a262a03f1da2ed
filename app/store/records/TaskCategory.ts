/*
 * Keeps its tasks as plain data, with no step that converts them.
 */
import type { Task } from '@/domain/coins/records/TaskEntity';
import { Entity } from '@/framework/records/Entity';

/** Tasks under one heading. */
export class TaskCategory extends Entity {
  categoryName = '';
  tasks: Task[] = [];
}
