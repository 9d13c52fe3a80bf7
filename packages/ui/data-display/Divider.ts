export { type DividerProps, default as Divider } from '@mui/material/Divider';
