/*
 * Adds nothing to `BasePageView`, so whatever appears comes from that class.
 */
import { BasePageView } from '@/framework';

export class CommonEmptyView extends BasePageView {}
