import { UIView } from '@/core/common/UIView';

/** The rules of the appointment stage. */
export class GeneralAppointStageExplainView extends UIView {}
