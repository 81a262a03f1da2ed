/*
 * Offers the player's sound effects as a page of choices, built by choicePage.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { choicePage } from '../../../page/choicePage';

export const SettingSoundEffectController = choicePage('音效', {
  id: OptionID.SysPlayerMainVolumeEffect,
  choices: 'SOUND_EFFECT',
});
