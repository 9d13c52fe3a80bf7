import type { Call } from '../http/call.ts';

/** The page of the embedded video player, with the same video for every id. Talks to the page around it by `postMessage`. */
const playerPage = `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<title>Video</title>
<style>html, body, video { display: block; width: 100%; height: 100%; margin: 0; background: #000 }</style>
</head>
<body>
<video src="/storage/media/film.mp4" controls playsinline preload="metadata"></video>
<script>
const film = document.querySelector('video');
film.onplay = () => parent.postMessage({ type: 'play' }, '*');
onmessage = ({ source, data }) => source === parent && data.type === 'pause' && film.pause();
</script>
</body>
</html>
`;

export const videoPlayer = (call: Call) => call.send(200, 'text/html; charset=utf-8', playerPage);
