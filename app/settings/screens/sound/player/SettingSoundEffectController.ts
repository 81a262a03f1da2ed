import { OptionID } from '../../../options/OptionID';
import { choicePage } from '../../../page/choicePage';

export const SettingSoundEffectController = choicePage('音效', {
  id: OptionID.SysPlayerMainVolumeEffect,
  choices: 'SOUND_EFFECT',
});
