/*
 * Shows the policy, built as one HTML document, in a web view that wears the colours of the theme.
 * The controller is put into state when the document has loaded, which runs the effect that
 * injects the styles; a change of theme runs it again.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import type { WebViewController } from "#components/web_view/own_document.tsx";
import { ZqWebView } from "#components/web_view/web_view.tsx";
import { ZqTheme } from "#core/theme/theme.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { documentAddress } from "#packages/kt_foundation/base64.ts";
import { policyBadge } from "../services/policy_badge.ts";
import { policyDocument } from "./policy_document.ts";

/**
 * Built once as the module loads, so every render gives the web view the same address.
 */
const url = documentAddress(policyDocument());

/** What the app knows of its readers, and why. Whoever opens it has seen it. */
export default observer(function PrivacyPolicyScreen() {
  const navigate = useNavigate();
  const [page, setPage] = useState<WebViewController>();
  const { primaryBgColor1, color1, primary1 } = ZqTheme.data;
  useEffect(() => void policyBadge.markSeen(), []);
  useEffect(() => {
    // Until the document has loaded, page is undefined and nothing is injected.
    page?.injectStyle(`
      body { background: ${primaryBgColor1}; color: ${color1}; }
      h1 { display: none; }
      a { color: ${primary1}; }
    `);
  }, [page, primaryBgColor1, color1, primary1]);
  const open = (link: string) => {
    navigate(link);
    return false;
  };
  return (
    <ZqWebView
      title="墨柚读书隐私协议"
      url={url}
      followTheme
      onNavigationRequest={open}
      onPageFinished={(_url, loaded) => setPage(loaded)}
    />
  );
});
