import css from "./reload.module.css";

/** Stands for a picture that has not come; a tap asks for it again. */
export const Reload = ({ onTap }: { onTap: () => void }) => (
  <button
    type="button"
    className={css.reload}
    aria-label="重新加载"
    onClick={(event) => {
      event.stopPropagation(); // a tap on the viewer closes it
      onTap();
    }}
  >
    <svg viewBox="0 0 24 24" fill="none" stroke="currentColor" aria-hidden="true">
      <path
        d="M19 12a7 7 0 1 1-2.2-5.1M19 3.500v4h-4"
        strokeWidth="1.500"
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </svg>
  </button>
);
