import { Storage, settingsStorage } from '#/app/services/storage';

/** One mark for public transport and parking alike. */
const KEY = 'mobiletRegulations';

export const isNoticeRead = async (): Promise<boolean> => Boolean(await settingsStorage.read(KEY));

export const setRead = (): Promise<void> => settingsStorage.keep(KEY, Storage.CONST.YES);
