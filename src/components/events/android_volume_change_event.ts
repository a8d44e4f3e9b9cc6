/** A volume key was pressed on Android. */
export class AndroidVolumeChangeEvent {
  readonly name = "AndroidVolumneChangeEvent";
}
