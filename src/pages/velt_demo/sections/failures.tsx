import { ExceptionWidget, FAILURES, LoadError } from "#components/exception/exception.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Sample } from "../components/sample.tsx";

const retry = () => Toast.show("重试");

export default function Failures() {
  return (
    <>
      <Sample title="ExceptionWidget" isWide>
        <ExceptionWidget.error onRetry={retry} padding={ppx(20)} />
        <ExceptionWidget.offline onRetry={retry} />
      </Sample>
      <Sample title="LoadError" isWide>
        <LoadError {...FAILURES.error} onRetry={retry} />
      </Sample>
    </>
  );
}
