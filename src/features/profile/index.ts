export type { PersonalData } from '#/app/services/personalData';
