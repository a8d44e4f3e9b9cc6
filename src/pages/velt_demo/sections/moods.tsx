import { useState } from "react";
import { MoodIcon } from "#components/mood/mood_icon.tsx";
import { BubbleTip } from "#packages/kt_bubble_tip/bubble_tip.tsx";
import { EmotionBar } from "#pages/paragraph_comment/components/emotion_bar.tsx";
import { MoodChoice } from "#pages/paragraph_comment/services/mood_choice.ts";
import { Sample } from "../components/sample.tsx";
import css from "./moods.module.css";

export default function Moods() {
  const [choice] = useState(
    () => new MoodChoice({ bookId: "1", chapterId: "1", paragraphId: "1", paragraphContent: "长夜将尽" }),
  );
  return (
    <>
      <Sample title="MoodIcon">
        {["1", "2", "3", "4", "5", "6"].map((id) => (
          <MoodIcon key={id} id={id} />
        ))}
      </Sample>
      <Sample title="EmotionBar: 点一下、连点、长按">
        <BubbleTip content={<EmotionBar choice={choice} />} radius={27} color="#000000cc" className={css.open}>
          点我
        </BubbleTip>
      </Sample>
    </>
  );
}
