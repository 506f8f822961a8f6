import { CommonConfig } from '@/core/config/CommonConfig';
import type { GeneralData } from '@/static_data/GeneralData';

/** The time of a drill says no more than whether there is one. */
export const isDrilling = ({ train_time }: GeneralData): boolean =>
  train_time !== 0 && train_time !== CommonConfig.GENERAL_MAX_VALUE_ID;
