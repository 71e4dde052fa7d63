import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { authenticator } from '@/auth/authenticator';
import { AVRefreshSessionCounter, RefreshSessionCounter } from '@/auth/refresh-session-counter';
import { Line, Panel, Value } from './panel';
import { errorText, noSessionValues, readSessionValues } from './session-values';

const POLL_EVERY_MS = 2000;

/** Reads the session values regularly, even while other pages cover this one, and whenever this page gets the focus. */
function useSessionPoll() {
  const [getTokensCalls, setCalls] = useState(0);
  const [getTokensError, setError] = useState('no error');
  const [values, setValues] = useState(noSessionValues);
  const getTokens = useCallback(() => {
    setCalls((calls) => calls + 1);
    readSessionValues().then(setValues, (error: unknown) => setError(errorText(error)));
  }, []);
  useEffect(() => {
    const timer = setInterval(getTokens, POLL_EVERY_MS);
    return () => clearInterval(timer);
  }, [getTokens]);
  useFocusEffect(getTokens);
  return { getTokensCalls, getTokensError, values };
}

/** Shows the current state of the login session. */
export function SessionPanels() {
  const { getTokensCalls, getTokensError, values } = useSessionPoll();
  const refresh = RefreshSessionCounter;
  const { latestAuventTokenStatus, latestTimeOfInvalidId } = AVRefreshSessionCounter;
  return (
    <>
      <Panel title="Counters for session refresh: ">
        <Line>{`Total success refresh: ${refresh.successCount} `}</Line>
        <Line>{`Success refresh since last login: ${refresh.successCountSinceLastLogin} `}</Line>
        <Line>{`Total fail refresh: ${refresh.failCount} `}</Line>
        <Line>{`Fail refresh since last login: ${refresh.failCountSinceLastLogin} `}</Line>
        <Value label="Last failure error:">{refresh.lastFailureError}</Value>
        <Line>{`Time of last refresh: ${refresh.latestRecordingTime} `}</Line>
        <Line>{`Current auth level: ${authenticator.currentAuthLevel.value}`}</Line>
        <Value label="QEL Token:">{values.qelToken}</Value>
        <Value label="Secure Storage QELToken:">{values.secureStorageToken}</Value>
        <Line>{`getTokens calls: ${getTokensCalls} `}</Line>
        <Line>{`getTokens error: ${getTokensError} `}</Line>
      </Panel>
      <Panel title="Counters for AV session refresh: ">
        <Line>{`Latest AV token status received: ${latestAuventTokenStatus ?? ''} `}</Line>
        <Line>{`Latest time of invalid session ID: ${latestTimeOfInvalidId} `}</Line>
        <Value label="AV session ID (Secure Storage):">{values.avSessionToken}</Value>
        <Value label="AV session ID (Cookies):">{values.avSessionCookie}</Value>
      </Panel>
    </>
  );
}
