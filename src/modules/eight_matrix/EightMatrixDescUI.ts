import { UIView } from '@/core/common/UIView';

/** Explains the board of the eight trigrams. */
export class EightMatrixDescUI extends UIView {}
