import { GeneralSealEffectItem } from './GeneralSealEffectItem';

/** A line of the amounts. */
export class GeneralSealEffectLeftItem extends GeneralSealEffectItem {}
