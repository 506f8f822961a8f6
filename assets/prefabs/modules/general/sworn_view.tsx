// The older overview opens the same bonds by the general's id.
export { default } from './GeneralSwornPopUI';
