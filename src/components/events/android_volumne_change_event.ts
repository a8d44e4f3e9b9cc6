/** A volume key was pressed on Android. */
export class AndroidVolumneChangeEvent {
  readonly name = "AndroidVolumneChangeEvent";
}
