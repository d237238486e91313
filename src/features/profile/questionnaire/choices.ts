/*
 * Maps the values that a record holds for three choice questions to the text keys shown for them.
 * Records keep the map's keys, so renaming one would orphan the answers already saved under it.
 */
import type { Choices } from '#/ui/forms/questions';

/**
 * Has a name of its own because the questions compare against it: this source brings up the
 * company's questions, while another one empties the company's answers. The map below uses it as a
 * computed key, so both stay the same.
 */
export const SELF_EMPLOYED = 'dzialalnosc';

export const INCOME_SOURCES: Choices = {
  umowa: 'contract_examples',
  [SELF_EMPLOYED]: 'self_employed',
  oszczednosci: 'savings',
  dochod_bliskich: 'relatives_income',
  stypendium: 'scholarship',
  wygrana: 'lottery_win',
  emerytura: 'retirement_pension',
  kredyt: 'loan',
  darowizna: 'donation',
  spadek: 'inheritance',
};

export const TURNOVERS: Choices = {
  less_2000: 'personal_data__monthly_turnover_01',
  less_6000: 'personal_data__monthly_turnover_02',
  less_20000: 'personal_data__monthly_turnover_03',
  more_20000: 'personal_data__monthly_turnover_04',
};

export const PUBLIC_FUNCTIONS: Choices = {
  szef_panstwa: 'personal_data__political_select_01',
  czlonek_parlamentu: 'personal_data__political_select_02',
  czlonek_organu: 'personal_data__political_select_03',
  czlonek_sadow: 'personal_data__political_select_04',
  czlonek_trybunalu: 'personal_data__political_select_05',
  ambasador: 'personal_data__political_select_06',
  czlonek_organow: 'personal_data__political_select_07',
  dyrektorow: 'personal_data__political_select_08',
  dyrektorow_generalnych: 'personal_data__political_select_09',
};
